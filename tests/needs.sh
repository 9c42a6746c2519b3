# What the game and its tests need of the machine. On Debian the missing packages are installed, elsewhere they are named.

need_dotnet() {
    command -v dotnet >/dev/null || { echo "The .NET 10 SDK is missing: https://dotnet.microsoft.com" >&2; exit 1; }
}

need_font() {
    [ "$(uname)" = Linux ] || return 0
    fc-list :lang=ja 2>/dev/null | grep -q . || need_packages "a Japanese font" libfontconfig1 fontconfig fonts-noto-cjk
}

need_display() {
    [ "$(uname)" = Linux ] || return 0
    command -v Xvfb >/dev/null || need_packages "a virtual screen" xvfb
    ls /usr/lib/*/dri/swrast_dri.so /usr/lib/*/libgallium*.so >/dev/null 2>&1 || need_packages "software OpenGL" libgl1-mesa-dri libgl1 libegl1
}

need_packages() {
    local what=$1; shift
    if command -v apt-get >/dev/null && [ "$(id -u)" = 0 ]; then
        echo "Installing $what: $*"
        apt-get update -qq && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "$@" >/dev/null
    else
        echo "Missing: $what. Install $* (or what your system calls them)." >&2
        exit 1
    fi
}
