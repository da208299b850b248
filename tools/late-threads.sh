#!/bin/sh
# tools/late-threads.sh [SECONDS]: lets the game draw without a graphics card while the drawing threads lose their processor whenever
# they have finished a part of the picture, as on an overloaded machine. The game has to live through it.
cd "$(dirname "$(readlink -f "$0")")/.." || exit 1
. tools/prepare.sh

need_dotnet
need_window_libraries
need_fonts
need_virtual_screen
need_packages gcc=/usr/bin/gcc libc6-dev=/usr/include/stdio.h
build_game
build_content

folder=$(mktemp -d)
trap 'rm -rf "$folder"' EXIT
cat >"$folder/late.c" <<'END'
#define _GNU_SOURCE
#include <dlfcn.h>
#include <pthread.h>
#include <string.h>
#include <unistd.h>

static __thread int tells;

int pthread_cond_broadcast(pthread_cond_t *condition)
{
    tells = 1;
    return ((int (*)(pthread_cond_t *))dlsym(RTLD_NEXT, "pthread_cond_broadcast"))(condition);
}

int pthread_mutex_unlock(pthread_mutex_t *mutex)
{
    char name[16] = "";
    if (tells && !pthread_getname_np(pthread_self(), name, sizeof name) && !strncmp(name, "llvmpipe", 8)) usleep(30000);
    tells = 0;
    return ((int (*)(pthread_mutex_t *))dlsym(RTLD_NEXT, "pthread_mutex_unlock"))(mutex);
}
END
gcc -shared -fPIC -O2 -o "$folder/late.so" "$folder/late.c" || exit 1

export ALSOFT_DRIVERS=null LP_NUM_THREADS=1 YEARLIGHT_DATA="$folder"
xvfb-run -a env LD_PRELOAD="$folder/late.so" dotnet "$built" --window 320x180 --watch --fight ,,,SINGLE_VS_CPU \
    --shot "$folder/end.png" --after "${1:-60}" >"$folder/log" 2>&1
[ -s "$folder/end.png" ] && say "The game lives." && exit 0
tail -n 5 "$folder/log" >&2
say "The game has died."
exit 1
