# Installs the .NET SDK where the system's own packages have it, and these packages. Elsewhere it stops and says what to do.
need_sdk() {
    # An SDK that was unpacked by hand has brought none of the first three.
    set -- ca-certificates libicu libssl3 "$@"
    if ! has_sdk && command -v apt-get >/dev/null; then
        has_sdk_package || update_lists
        if has_sdk_package; then need dotnet-sdk-10.0 "$@"; fi
        hash -r
    fi
    if ! has_sdk; then
        echo "The .NET 10 SDK is missing; install the package dotnet-sdk-10.0 or get it from Microsoft, then try again." >&2
        exit 1
    fi
    need "$@"
}

has_sdk() { dotnet --list-sdks 2>/dev/null | grep -qE '^[1-9][0-9]+\.'; }

has_sdk_package() { [ -n "$(apt-cache show dotnet-sdk-10.0 2>/dev/null)" ]; }

# Installs the Debian or Ubuntu packages that are missing, or names them and stops. Other systems are left alone.
# Some releases put "t64" behind a name, and each its own number behind "libicu".
need() {
    command -v dpkg-query >/dev/null || return 0
    local missing=()
    local name
    for name in "$@"; do
        [[ "$(dpkg-query -W -f '${Status} ' "$name" "${name}t64" "${name}[0-9][0-9]" 2>/dev/null)" == *'install ok installed'* ]] || missing+=("$name")
    done
    [ ${#missing[@]} -gt 0 ] || return 0

    local can_install=
    if as_root true; then
        can_install=yes
        echo "Installing ${missing[*]}"
        update_lists
    fi
    local i
    for i in "${!missing[@]}"; do
        name=$(apt-cache search --names-only "^${missing[i]}" | sed -nE "s/^(${missing[i]}(t64|[0-9][0-9])?) - .*/\1/p" | sort -V | tail -1)
        missing[i]=${name:-${missing[i]}}
    done
    if [ -z "$can_install" ]; then
        echo "These packages are missing; install them and try again: ${missing[*]}" >&2
        exit 1
    fi
    as_root env DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
}

# Those of packages: they may be old, and a new system has none. That one source does not answer is no reason to stop.
update_lists() {
    [ -n "${has_new_lists-}" ] || as_root apt-get update -qq || true
    has_new_lists=yes
}

# Fails where nobody can type the password that sudo asks for.
as_root() {
    if [ "$(id -u)" = 0 ]; then
        "$@"
    else
        command -v sudo >/dev/null && { [ -t 0 ] || sudo -n true 2>/dev/null; } && sudo "$@"
    fi
}
