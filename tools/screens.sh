#!/bin/sh
# Looks at every screen in windows of five proportions: tools/screens.sh FOLDER [PART...]
here=$(pwd)
cd "$(dirname "$(readlink -f "$0")")/.." || exit 1
. tools/prepare.sh

need_dotnet
need_window_libraries
need_fonts
need_virtual_screen
need_packages
build tools/ScreenWalk
build_content
root=$(pwd)
cd "$here" || exit 1
export ALSOFT_DRIVERS=null
exec xvfb-run -a -s "-screen 0 2560x1080x24" dotnet "$root/artifacts/bin/ScreenWalk/release/Yearlight.ScreenWalk.dll" "$@"
