#!/bin/bash
# For use before a release: plays and checks the last commit on another Debian, starting from a bare system.
#     sudo tools/try_debian.sh trixie [FOLDER]
# FOLDER becomes the system's root (12 GB) and is kept for the next call. Needs debootstrap.
set -eu
cd "$(dirname "$(readlink -f "$0")")/.."
system=${1:?name a Debian release, such as trixie}
root=${2:-/var/tmp/merger-$system}

if [ ! -e "$root/ready" ]; then
    mirror=$(apt-get indextargets --format '$(SITE)' 'Origin: Debian' 'Label: Debian' | head -n 1)
    debootstrap --variant=minbase "$system" "$root" ${mirror:+"$mirror"}
    touch "$root/ready"
fi
trap 'umount -l "$root/dev" "$root/proc"' EXIT
mount --bind /dev "$root/dev"
mount -t proc proc "$root/proc"

rm -rf "$root/root/game"
mkdir -p "$root/root/game"
git archive HEAD | tar -x -C "$root/root/game"
chroot "$root" env -i HOME=/root TERM="${TERM:-dumb}" PATH=/usr/sbin:/usr/bin:/sbin:/bin ${JOBS:+JOBS=$JOBS} \
    bash /root/game/.ci/run
