# Sourced by ./play and ./check from the top folder. Installs missing Debian packages and says nothing
# when there is nothing to do. Everything it prints goes to standard error.

export HOME="${HOME:-/tmp}"

# A compiler takes up to 1.2 GB. If more of them run than fit into memory, a small machine has to kill some.
jobs_that_fit()
{
    awk -v cores="$(nproc)" '/^MemAvailable:/ { fit = int($2 / 1200000) }
        END { print fit < 1 ? 1 : fit < cores ? fit : cores }' /proc/meminfo
}
export JOBS="${JOBS:-$(jobs_that_fit)}"
export CMAKE_BUILD_PARALLEL_LEVEL=$JOBS

# progress LOG TITLE: writes everything from the pipe to LOG and shows only how far the work is: on a terminal
# in one line that is updated, elsewhere in a new line for each quarter.
progress()
{
    local log=$1 title=$2 line percent shown=-1 packages=0 steps=0
    while IFS= read -r line; do
        printf '%s\n' "$line" 2>/dev/null >>"$log" # a full disk is reported at the end
        if [[ $line =~ ^\[([0-9]+)/([0-9]+)\] ]]; then # the build
            [ "${BASH_REMATCH[2]}" -gt 2 ] || continue # it only looks for new files
            percent=$((100 * BASH_REMATCH[1] / BASH_REMATCH[2]))
        elif [[ $line =~ ([0-9]+)\ upgraded,\ ([0-9]+)\ newly\ installed ]]; then
            packages=$((BASH_REMATCH[1] + BASH_REMATCH[2]))
            continue
        elif [[ $packages != 0 && $line =~ ^(Get:|Unpacking |Setting up ) ]]; then # once for each package
            steps=$((steps + 1))
            percent=$((100 * steps / (3 * packages)))
        else
            continue
        fi
        if [ -t 2 ]; then
            [ "$percent" = "$shown" ] || printf '\r%s: %d %%' "$title" "$percent" >&2
        else
            percent=$((percent / 25 * 25))
            [ "$percent" -le "$shown" ] || printf '%s: %d %%\n' "$title" "$percent" >&2
        fi
        shown=$percent
    done
    if [ -t 2 ] && [ "$shown" != -1 ]; then
        printf '\r\e[K' >&2
    fi
}

wanted_packages() { sed 's/ *#.*//; /^$/d' tools/packages.txt; }

is_installed()
{
    case $1 in
    -) ;;
    *.pc) ! command -v pkg-config || pkg-config --exists "${1%.pc}" ;; # one fault at a time
    *.so.*) [ ! -x /usr/bin/python3 ] || /usr/bin/python3 -c 'import ctypes, sys; ctypes.CDLL(sys.argv[1])' "$1" ;;
    *.h*) ! command -v c++ || c++ -E -include "$1" -x c++ /dev/null ;;
    *) command -v "$1" ;;
    esac >/dev/null 2>&1
}

# On other systems players know best how to install things, so this only names what is missing.
name_missing_libraries()
{
    local sign name missing
    missing=$(wanted_packages | while read -r _ sign name; do
        is_installed "$sign" || printf ', %s' "$name"
    done)
    [ -z "$missing" ] && return
    echo "The game needs the following, including their development files: ${missing#, }" >&2
    exit 1
}

install_missing_packages()
{
    if ! command -v apt-get >/dev/null; then
        name_missing_libraries
        return
    fi
    local wanted missing log become=()
    wanted=$(wanted_packages | cut -d ' ' -f 1)
    missing=$(comm -23 <(sort -u <<<"$wanted") \
        <(dpkg-query -W -f='${db:Status-Status} ${Package}\n' $wanted 2>/dev/null | sed -n 's/^installed //p' | sort -u))
    [ -z "$missing" ] && return

    if [ "$(id -u)" != 0 ]; then
        if ! command -v sudo >/dev/null; then
            echo "Please install these Debian packages as root: apt-get install" $missing >&2
            exit 1
        fi
        echo "The game needs these Debian packages and uses sudo to install them:" $missing >&2
        become=(sudo)
        sudo true || exit 1 # asks for the password before the progress line starts
    fi
    log=$(mktemp -t merger-packages.XXXXXX)
    local apt=("${become[@]}" env DEBIAN_FRONTEND=noninteractive LC_ALL=C.UTF-8
        apt-get -q -y -o DPkg::Lock::Timeout=600)
    "${apt[@]}" update </dev/null >>"$log" 2>&1 || echo "The package lists couldn't be updated; trying the old ones" >&2
    "${apt[@]}" install --no-install-recommends $missing </dev/null 2>&1 | progress "$log" "Installing packages"
    if [ "${PIPESTATUS[0]}" != 0 ]; then
        tail -n 15 "$log" >&2
        echo "Installing the packages failed; the full output is in $log" >&2
        exit 1
    fi
    rm -f "$log"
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
