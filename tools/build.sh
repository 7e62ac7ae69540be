# Sourced by ./play and ./check after setup.sh. Builds in any folder and after any mishap, and says nothing
# when there is nothing to do. Everything it prints goes to standard error.

# build PRESET TARGET...: one build of a preset at a time, as two would delete each other's files.
build()
{
    local log=$PWD/out/build-$1.log
    mkdir -p out || return 1
    find_room_for_caches
    (
        # 1: it is locked; anything else: this disk has no locks, like some network folders.
        flock -n 9 2>/dev/null || [ $? != 1 ] || { echo "Waiting for another build of the game" >&2 && flock 9; }
        use_plain_path
        build_alone "$@"
    ) 9>"out/build-$1.lock"
}

# Faults that a new build folder wouldn't cure: mistakes in sources or scripts, too little memory or disk.
LASTING_FAULTS='unknown target|\.(cpp|h):[0-9:]+ error: |#include "|python3 tools/|Killed|No space left'

# The output of the tools is written to the log; only what went wrong is shown.
build_alone()
{
    local old=build-$1
    [ -e "$old" ] || old=
    : >"$log" || return 1
    reset_future_dates
    make_targets "$@" && return
    if [ "$(df -P . | awk 'END { print $4 }')" -lt 10000 ]; then # kB
        echo "The disk is full; building the game takes up to 1 GB" >&2
        return 1
    fi
    # An old folder may have been moved, half written in a power cut, or made with what an update has removed.
    if [ -n "$old" ] && ! grep -Eq "$LASTING_FAULTS" "$log"; then
        echo "The build failed; trying once more from scratch" >&2
        rm -rf "build-$1"
        make_targets "$@" && return
    fi
    if grep -q '^FAILED: ' "$log"; then
        sed -n '/^FAILED: /,/^\[/{/^\[/d;p}' "$log" | head -n 60 >&2
    else
        tail -n 15 "$log" >&2
    fi
    echo "Building the game failed; the full output is in $log" >&2
    return 1
}

# A program that is half written, or that has lost a library in an update, counts as not built.
make_targets()
{
    local -x LANGUAGE=en # for LASTING_FAULTS
    local program=build-$1/merger
    cmake --preset "$1" >"$log" 2>&1 &&
        cmake --build --preset "$1" --target "${@:2}" </dev/null 2>&1 | progress "$log" "Building the game"
    [[ "${PIPESTATUS[*]}" =~ ^[0\ ]*$ ]] || return
    [ ! -e "$program" ] || [ -n "$("$program" --help 2>>"$log")" ] # an empty one runs without an error
}

# A clock that was ahead leaves files with future dates: Ninja waits for such sources, and takes what it made
# from them to be up to date.
reset_future_dates()
{
    local soon
    soon=$(stat -c '%y 1 minute' "$log") # the disk may have a clock of its own
    [ -n "$(find * -newermt "$soon" -print -quit 2>/dev/null)" ] || return 0
    echo "Some of the game's files have dates in the future; rebuilding everything" >&2
    # If the game was unpacked among other files, "build" may be the player's own.
    grep -qs '^CMAKE_PROJECT_NAME:STATIC=merger$' build/CMakeCache.txt && rm -rf build
    rm -rf build-{release,check,asan,tsan} out/assets/made
    find * -newermt "$soon" -exec touch {} +
}

# Compilers and their tools stumble over folders called "C#" or "it's", so they are given a link instead.
use_plain_path()
{
    local link LC_ALL=C # what counts as a letter must not change with the player's language
    [[ $PWD = *[^[:alnum:]/._-]* ]] || return 0
    link=$XDG_CACHE_HOME/merger-folders/$(stat -c %i .)
    mkdir -p "${link%/*}" && ln -sfn "$PWD" "$link" 2>/dev/null && cd "$link" || true # most odd names work anyway
}

# The home folder may be read-only. Saves aren't kept here: they would be lost with this folder.
find_room_for_caches()
{
    export XDG_CACHE_HOME="${XDG_CACHE_HOME:-$HOME/.cache}"
    mkdir -p "$XDG_CACHE_HOME" 2>/dev/null && [ -w "$XDG_CACHE_HOME" ] || XDG_CACHE_HOME=$PWD/out/cache
}
