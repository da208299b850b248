# Read by ./play and ./test: makes sure that this machine has what the game needs, then builds what has changed.
# Everything that is built lies in artifacts/; deleting that folder starts afresh.

export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1        # else the SDK breaks off where the ICU library is missing
built=artifacts/bin/Desktop/release/Yearlight.Desktop.dll
content=artifacts/content

say() { printf '%s\n' "$*" >&2; }

# Debian packages that are still to be installed. What begins with "need_" notes them, need_packages installs them all at once.
missing=

# note PACKAGE=FILE...: the file shows that the package is there.
note() {
    for pair in "$@"; do
        # The file part may be a pattern.
        set -- ${pair#*=}
        [ -e "$1" ] || missing="$missing ${pair%%=*}"
    done
}

# need_packages [PACKAGE=FILE...]: installs what is missing of these and of all that were noted before, or says how to.
need_packages() {
    note "$@"
    [ -z "$missing" ] && return
    if ! command -v apt-get >/dev/null; then
        say "These packages are missing:$missing. Install them with this system's package manager, then start again."
        exit 1
    fi
    if [ "$(id -u)" = 0 ]; then as_root=; elif sudo -n true 2>/dev/null; then as_root=sudo; else
        say "Some system packages are missing. Please run this once, then start again:"
        say "    sudo apt-get update && sudo apt-get install$missing"
        exit 1
    fi
    say "Installing$missing ..."
    log=$(mktemp)
    if ! { $as_root apt-get update && DEBIAN_FRONTEND=noninteractive $as_root apt-get install -y --no-install-recommends $missing; } >"$log" 2>&1; then
        tail -n 5 "$log" >&2
        say "The packages could not be installed:$missing. The lines above say why."
        exit 1
    fi
    rm -f "$log"
    missing=
}

has_dotnet() { command -v dotnet >/dev/null && dotnet --list-sdks | grep -q '^10\.'; }

need_dotnet() {
    # An SDK that was unpacked, not installed as a package, lacks what it downloads libraries with.
    note "openssl=/usr/lib/*-linux-gnu/libssl.so.*" "ca-certificates=/etc/ssl/certs/ca-certificates.crt"
    has_dotnet && return
    # Some systems have it among their packages.
    apt-cache show dotnet-sdk-10.0 >/dev/null 2>&1 && missing="$missing dotnet-sdk-10.0" && return
    say "The .NET SDK 10 is missing. Install it (the package is usually called dotnet-sdk-10.0), then start again."
    exit 1
}

# The content is drawn with them.
need_fonts() {
    note \
        "fonts-smiley-sans=/usr/share/fonts/*/smiley-sans/*" \
        "fonts-noto-cjk=/usr/share/fonts/opentype/noto/NotoSansCJK-Regular.ttc" \
        "fonts-noto-cjk-extra=/usr/share/fonts/opentype/noto/NotoSansCJK-Medium.ttc"
}

need_window_libraries() {
    lib=/usr/lib/*-linux-gnu
    note \
        "libgl1=$lib/libGL.so.1" "libgl1-mesa-dri=$lib/dri" "libx11-6=$lib/libX11.so.6" "libxext6=$lib/libXext.so.6" \
        "libxcursor1=$lib/libXcursor.so.1" "libxi6=$lib/libXi.so.6" "libxrandr2=$lib/libXrandr.so.2" "libxss1=$lib/libXss.so.1"
}

# A screen that nobody sees, for tests that open windows.
need_virtual_screen() { note xvfb=/usr/bin/Xvfb xauth=/usr/bin/xauth; }

# newer_than FILE FOLDER...: something in the folders is newer than the file, or the file is missing.
# A folder itself is newer when something was taken out of it.
newer_than() {
    mark=$1; shift
    [ ! -e "$mark" ] || [ -n "$(find "$@" \( -name bin -o -name obj \) -prune -o -newer "$mark" -print -quit)" ]
}

# compile ...: dotnet with these words. Two starts at once take turns, because both write the same files.
compile() {
    mkdir -p artifacts
    flock --close artifacts/compiling dotnet "$@" 2>&1
}

# give_up WHAT: ends with the compiler's report, and with what to do where the code is not to blame.
give_up() {
    printf '%s\n' "$report" | sort -u | head -n 20 >&2
    room=$(df -k --output=avail artifacts ~ | sort -n | grep -m 1 '[0-9]')
    if [ "$room" -lt 50000 ]; then
        say "The disk is full. Make 3 GB of room, then start again."
    elif printf '%s\n' "$report" | grep -q NU1301; then
        say "Libraries that the game is built with could not be downloaded. Connect this machine to the internet, then start again."
    else
        say "The build of $1 failed."
    fi
    exit 1
}

# build WHAT: compiles a project or the solution in Release; errors only.
build() { report=$(compile build "$1" -c Release -v quiet -clp:ErrorsOnly) || give_up "$1"; }

build_game() {
    # The shaders are part of the program.
    newer_than "$built" src content/shaders Directory.Build.props Directory.Packages.props || return 0
    say "Building the game ..."
    begun=$(date +@%s.%N)
    build src/Desktop
    touch -d "$begun" "$built"                      # what was changed meanwhile is built the next time
}

# Names and lengths of all that the game loads.
list_content() { find "$content/packageAB" -type f -printf '%P %s\n' 2>/dev/null | LC_ALL=C sort; }

build_content() {
    newer_than "$content/.built" content tools/ContentBuilder || ! list_content | cmp -s - "$content/.built" || return 0
    say "Building the content: a few minutes the first time, then only what has changed ..."
    begun=$(date +@%s.%N)
    build tools/ContentBuilder
    dotnet artifacts/bin/ContentBuilder/release/Yearlight.ContentBuilder.dll build "$content" || exit 1
    list_content >"$content/.built"
    touch -d "$begun" "$content/.built"
}
