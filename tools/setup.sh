# Sourced by ./play and ./check from the top folder. Installs missing Debian packages and says
# nothing when there are none. Everything it prints goes to standard error.

export HOME="${HOME:-/tmp}"

install_missing_packages()
{
    local wanted missing become=()
    wanted=$(sed 's/#.*//' tools/packages.txt | tr -s ' \n' '\n')
    missing=$(comm -23 <(sort -u <<<"$wanted" | sed '/^$/d') \
        <(dpkg-query -W -f='${db:Status-Status} ${Package}\n' $wanted 2>/dev/null | sed -n 's/^installed //p' | sort -u))
    command -v npm >/dev/null || missing="$missing npm" # fetches the game's font; may come from elsewhere than Debian
    [ -z "$missing" ] && return

    echo "Installing Debian packages:" $missing >&2
    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null; then
            echo "Please install them as root: apt-get install" $missing >&2
            exit 1
        fi
        become=(sudo)
    fi
    local apt=("${become[@]}" env DEBIAN_FRONTEND=noninteractive apt-get -q -y -o DPkg::Lock::Timeout=600)
    "${apt[@]}" update >&2 || echo "The package lists could not be refreshed; trying with the old ones" >&2
    if ! "${apt[@]}" install --no-install-recommends $missing >&2; then
        echo "Installing the packages failed; see above" >&2
        exit 1
    fi
}

# Under sudo only the packages need root. The rest runs as the player, who would otherwise find
# a build folder and saves that belong to root.
continue_as_caller()
{
    if [ "$(id -u)" = 0 ] && [ -n "${SUDO_USER:-}" ] && [ "$SUDO_USER" != root ] && [ "$(stat -c %U .)" != root ]; then
        export HOME=$(getent passwd "$SUDO_USER" | cut -d: -f6)
        export XDG_RUNTIME_DIR="/run/user/$SUDO_UID"
        exec runuser -u "$SUDO_USER" -- "$@"
    fi
}

# build PRESET TARGET...: quiet unless something is compiled or fails.
build()
{
    local preset=$1 log
    shift
    log=$(mktemp)
    if ! cmake --preset "$preset" >"$log" 2>&1; then
        cat "$log" >&2
        rm -f "$log"
        echo "Configuring the build failed; see above" >&2
        return 1
    fi
    rm -f "$log"
    (
        set -o pipefail # the build's own status counts
        cmake --build --preset "$preset" --target "$@" 2>&1 |
            { grep -v 'no work to do\|^\[0/2\] Re-checking' || true; } >&2 # nothing left to print is no failure
    )
}
