# What the game and its tests need of the machine. On Debian the missing packages are installed, elsewhere they are named.

# What fails ends the script. So does Ctrl+C, even if the build that hears it ends well.
set -euo pipefail
trap 'exit 130' INT

# Some computers set this for other programs, and a build would take it for its own.
unset Platform PLATFORM

# Else a build's processes stay for a while. Another build would take them over, and fail when this one is killed.
export MSBUILDDISABLENODEREUSE=1

# Else the first command of a new SDK greets the player with a page, leaves a certificate with its key in the user's folder, and tells
# whoever isn't the administrator of trouble with "workloads", which the game doesn't use.
export DOTNET_NOLOGO=true DOTNET_GENERATE_ASPNET_CERTIFICATE=false DOTNET_SKIP_WORKLOAD_INTEGRITY_CHECK=true

# An SDK that was unpacked by hand lacks the library for languages. All programs here do without it.
export DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1

need_tools() {
    need_dotnet
    need_place
    perl -MFcntl -e 1 2>/dev/null || need_packages perl perl
    need_opengl
    need_font
}

need_dotnet() {
    if dotnet --list-sdks 2>/dev/null | grep '^10\.' >/dev/null &&
        dotnet --list-runtimes | grep '^Microsoft.AspNetCore.App 10\.' >/dev/null; then return; fi
    echo "The .NET 10 SDK with ASP.NET Core is missing (a newer one doesn't do): https://dotnet.microsoft.com/download/dotnet/10.0" >&2
    exit 1
}

need_place() {
    if mkdir -p artifacts 2>/dev/null && [ -w artifacts ]; then return; fi
    echo "What is built goes into $PWD, and you can't write there. Copy that folder to a place of your own." >&2
    exit 1
}

need_font() {
    [ "$(uname)" = Linux ] || return 0
    fc-list :lang=ja 2>/dev/null | grep . >/dev/null || need_packages "a Japanese font" libfontconfig1 fontconfig fonts-noto-cjk
}

need_opengl() {
    [ "$(uname)" = Linux ] || return 0
    has_library libGL.so.1 && has_library libEGL.so.1 &&
        has_file '/usr/lib*/dri/*_dri.so' '/usr/lib/*/dri/*_dri.so' '/usr/lib/*/libgallium*.so' ||
        need_packages "OpenGL" libgl1 libegl1 libgl1-mesa-dri
}

need_screen() {
    [ "$(uname)" = Linux ] || return 0
    command -v Xvfb >/dev/null && has_library libXext.so.6 || need_packages "a virtual screen" xvfb libxext6 libxcursor1 libxi6 libxrandr2
}

has_library() { PATH=$PATH:/sbin:/usr/sbin ldconfig -p | grep "$1" >/dev/null; }

has_file() {
    local pattern
    for pattern; do compgen -G "$pattern" >/dev/null && return 0; done
    return 1
}

need_packages() {
    local what=$1 root=()
    shift
    [ "$(id -u)" = 0 ] || root=(sudo)
    if ! command -v apt-get >/dev/null || { [ "${root[*]}" ] && ! command -v sudo >/dev/null; }; then
        echo "Missing: $what. Install $* (or what your system calls them)." >&2
        exit 1
    fi
    echo "Installing $what: $*"
    "${root[@]}" apt-get update -qq
    "${root[@]}" env DEBIAN_FRONTEND=noninteractive DEBCONF_NOWARNINGS=yes apt-get install -y -qq --no-install-recommends "$@" >/dev/null
}

# Makes the program as players start it, compiled ahead and with its content beside it, unless it was made of just these sources.
publish_game() {
    # What it needs is asked only for a build, since that takes as long as a tenth of a start. A game that lacks it later says so itself.
    [ "$(sum_sources)" = "$(cat artifacts/game/made 2>/dev/null)" ] || { need_tools; in_turn make_game; }
}

# Sums up for which system the game is made and of what: names, sizes and times, or contents where "find" can't tell those.
sum_sources() {
    local files=(find src content ./*.props ./*.targets tests/needs.sh \( -name bin -o -name obj -o -path src/tools \) -prune -o -type f)
    { echo "$OSTYPE"; "${files[@]}" -printf '%p %s %T@\n' 2>/dev/null || "${files[@]}" -exec cksum {} +; } | cksum
}

make_game() {
    # "made" is written last, but tells how the sources were before: what changes during a build belongs to the next one.
    local made=artifacts/game/made options=(-c Release -v quiet -nologo -p:SkipContent=true) sources
    sources=$(sum_sources)
    # Another start may have made it while this one waited.
    if [ "$sources" = "$(cat "$made" 2>/dev/null)" ]; then return; fi
    # What has just been downloaded keeps the project's rules. Not to check them again saves five seconds. Later it would cost more: a
    # build with other settings than the last one compiles everything.
    [ -d src/content/bin ] || options+=(-p:RunAnalyzers=false)
    [ -f "$made" ] || echo "The game is built once before its first start. That takes a few minutes."
    rm -f "$made"
    echo "1/3 Compiling"
    DOTNET_TieredPGO=0 dotnet build src/content "${options[@]}"
    echo "2/3 Making pictures and sounds"
    dotnet src/content/bin/Release/net10.0/Onyr.Content.dll build &
    # Compiled ahead meanwhile, for a quick start. If just that compiler is killed, it leaves half a file: 2 is for "broken off".
    dotnet publish src/desktop "${options[@]}" -p:PublishDir=../../artifacts/game/ || exit 2
    wait $!
    echo "3/3 Putting them together"
    dotnet msbuild src/desktop -t:ShipContent -p:Configuration=Release -p:PublishDir=../../artifacts/game/ -v:quiet -nologo
    echo "$sources" >"$made"
}

# A compiler that has just been started is a third faster without measuring itself.
compile() { DOTNET_TieredPGO=0 in_turn dotnet build "$@" -c Release -v quiet -nologo; }

# Runs a build, which is a command or a function of this file, while no other runs in this folder. Meanwhile perl holds a lock, which the
# system lifts however perl ends. Without BADLANG=0 it would complain of a language that the computer lacks.
in_turn() {
    PERL_BADLANG=0 perl -MFcntl=:flock -e 'open TURN, ">artifacts/turn";
        if (!flock TURN, LOCK_EX | LOCK_NB) { warn "Waiting for another build in this folder\n"; flock TURN, LOCK_EX }
        exit(system(@ARGV) != 0)' bash -c '. tests/needs.sh; build_alone "$@"' - "$@"
}

# MSBuild takes for done what is newer than its sources. So first goes what is newer for another reason.
build_alone() {
    # Only a build that was broken off leaves "building" behind. What it wrote after that may be half there.
    [ ! -f artifacts/building ] || forget_newer
    touch artifacts/building
    # What is newer than this moment was written while the clock ran ahead.
    forget_newer
    # With 0 or 1 a build has ended by itself, though maybe at a mistake. It also ends with 1 when just its compiler is killed, but that
    # is noticed by Directory.Build.targets. What runs beside it doesn't hear Ctrl+C.
    trap '[ $? -gt 1 ] || rm artifacts/building; kill $(jobs -p) 2>/dev/null || true' EXIT
    # By itself bash would end with the 0 of an earlier command when the window is closed.
    trap 'exit 130' HUP TERM
    "$@"
}

forget_newer() { find src tests -type f \( -path '*/bin/*' -o -path '*/obj/*' \) -newer artifacts/building -delete; }

# For tools whose author is in the midst of a change: a half-made stage or sheet must not lock them out.
make_content() {
    dotnet src/content/bin/Release/net10.0/Onyr.Content.dll build || echo "Going on with the content of the last sound build." >&2
}

# Folders and files that are named count from where the player stands.
start() {
    local here
    # Git Bash translates its own form of a path for Windows, but not one with an apostrophe or a bracket.
    here=$(pwd -W 2>/dev/null || pwd)
    cd "$OLDPWD"
    exec dotnet "$here/$1" "${@:2}"
}
