# What the game and its tests need of the machine. On Debian the missing packages are installed, elsewhere they are named.

# A build that hears Ctrl+C may still end well, and then all would go on.
trap 'exit 130' INT

# Some computers set this for other programs, and a build would take it for its own.
unset Platform PLATFORM

# Else a build's processes stay for a while. Another build would take them over, and fail when this one is killed.
export MSBUILDDISABLENODEREUSE=1

# What another system has built in the same folder, as Git Bash beside WSL, doesn't run on this one.
if ! read -r system 2>/dev/null <artifacts/system || [ "$system" != "$OSTYPE" ]; then
    [ -z "${system:-}" ] || rm -rf {src,tests}/*/{bin,obj} artifacts/game/made
    mkdir -p artifacts
    echo "$OSTYPE" >artifacts/system
fi

need_dotnet() {
    dotnet --list-sdks 2>/dev/null | grep '^10\.' >/dev/null && return
    echo "The .NET 10 SDK is missing: https://dotnet.microsoft.com" >&2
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

# Each build leaves a mark until it is done. What a killed one has half written would pass as done, and goes with the next.
begin_build() {
    local mark
    need_dotnet
    need_font
    mkdir -p artifacts
    for mark in artifacts/building.*; do
        [ -f "$mark" ] || continue
        # In a container each run may get the same number, and finds the mark of an earlier one under its own.
        if [ "${mark##*.}" != $$ ] && kill -0 "${mark##*.}" 2>/dev/null; then continue; fi
        find src tests -type f -newer "$mark" \( -path '*/bin/*' -o -path '*/obj/*' \) -delete
        # A server's operator may keep its data beside the program.
        [ -f artifacts/game/made ] || rm -f artifacts/game/{Onyr.*,*.dll,lib*.*}
        rm -f "$mark"
    done
    touch "artifacts/building.$$"
}

end_build() { rm -f "artifacts/building.$$"; }

compile() {
    # A compiler that has just been started is a third faster without measuring itself.
    DOTNET_TieredPGO=0 dotnet build "$@" -c Release -v quiet -nologo && return
    # A mistake in the code leaves nothing half written. Who breaks a build off doesn't get here.
    end_build
    exit 1
}

# Makes the program as players start it, compiled ahead and with its content beside it, unless it is newer than all that it is made of.
publish_game() {
    # "made" is written last. What changes after "begun" belongs to the next build; folders also change by the build itself.
    local made=artifacts/game/made begun=artifacts/game/begun checks=true
    if [ -f "$made" ] && ! find src content ./*.props \( -name bin -o -name obj -o -path src/tools \) -prune -o \
        \( -newer "$made" -o -type f -newer "$begun" \) -print | grep . >/dev/null; then return; fi
    [ -f "$made" ] || echo "The game is built once before its first start. That takes a few minutes."
    # What has just been downloaded keeps the project's rules. Not to check them again saves five seconds. Later it would cost more: a
    # build with other settings than the last one compiles everything.
    [ -d src/content/bin ] || checks=false
    # What it needs is asked only now, since that takes as long as a tenth of a start. A game that lacks it later says so itself.
    need_opengl
    begin_build
    mkdir -p artifacts/game
    rm -f "$made"
    touch "$begun"
    echo "1/3 Compiling"
    compile src/content -p:SkipContent=true -p:RunAnalyzers=$checks
    echo "2/3 Making pictures and sounds"
    dotnet src/content/bin/Release/net10.0/Onyr.Content.dll build &
    # Ctrl+C doesn't reach what runs beside.
    trap "kill $! 2>/dev/null || true" EXIT
    # Prepared for a quick start meanwhile.
    dotnet publish src/desktop -c Release -o artifacts/game -v quiet -nologo -p:SkipContent=true -p:RunAnalyzers=$checks
    wait $!
    trap - EXIT
    echo "3/3 Putting them together"
    dotnet msbuild src/desktop -t:ShipContent -p:Configuration=Release -p:PublishDir=../../artifacts/game/ -v:quiet -nologo
    touch "$made"
    end_build
}

# For tools whose author is in the midst of a change: a half-made stage or sheet must not lock them out.
make_content() {
    dotnet src/content/bin/Release/net10.0/Onyr.Content.dll build || echo "Going on with the content of the last sound build." >&2
}

# Folders and files that are named count from where the player stands.
start() {
    cd "$OLDPWD"
    exec dotnet "$OLDPWD/$1" "${@:2}"
}
