# Installs the .NET SDK where the system's own packages have it. Elsewhere it stops and says what to do.
need_sdk() {
    has_sdk && return 0
    if command -v apt-cache >/dev/null && has_sdk_package; then
        need dotnet-sdk-10.0
        hash -r
        has_sdk && return 0
    fi
    echo "The .NET 10 SDK is missing; install the package dotnet-sdk-10.0 or get it from Microsoft, then try again." >&2
    exit 1
}

has_sdk() { dotnet --list-sdks 2>/dev/null | grep -qE '^[1-9][0-9]+\.'; }

has_sdk_package() { [ -n "$(apt-cache show dotnet-sdk-10.0 2>/dev/null)" ]; }

# Installs the Debian or Ubuntu packages that are missing, or names them and stops. Other systems are left alone.
need() {
    command -v dpkg-query >/dev/null || return 0
    local missing=()
    local name
    for name in "$@"; do
        # Newer releases have some of them under the name with "t64".
        [[ "$(dpkg-query -W -f '${Status} ' "$name" "${name}t64" 2>/dev/null)" == *'install ok installed'* ]] || missing+=("$name")
    done
    [ ${#missing[@]} -gt 0 ] || return 0

    local sudo=()
    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null || { [ ! -t 0 ] && ! sudo -n true 2>/dev/null; }; then
            echo "These packages are missing; install them and try again: ${missing[*]}" >&2
            exit 1
        fi
        sudo=(sudo)
    fi
    echo "Installing ${missing[*]}"
    "${sudo[@]}" apt-get update -qq
    local i
    for i in "${!missing[@]}"; do
        if apt-cache show "${missing[i]}t64" >/dev/null 2>&1; then missing[i]+=t64; fi
    done
    "${sudo[@]}" env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
}
