# Set-up that ./play, ./test and CI share. Sourced, not run.

root=$(cd "$(dirname "${BASH_SOURCE[0]}")/.." && pwd)
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 TESTINGPLATFORM_TELEMETRY_OPTOUT=1
export DOTNET_CLI_UI_LANGUAGE=en

say() { printf '%s\n' "$*" >&2; }

need_program() { # program, what it is
    command -v "$1" >/dev/null || { say "Missing: $2. Please install it and start again."; exit 1; }
}

need_version() { # what it is, what is there, the lowest that will do
    [ "${2%%.*}" -ge "$3" ] 2>/dev/null || { say "Missing: $1 $3 or later (there is ${2:-none}). Please install it and start again."; exit 1; }
}

# What a build needs.
prepare_build() {
    need_program dotnet "the .NET 10 SDK"
    need_version "the .NET SDK" "$(dotnet --list-sdks | cut -d ' ' -f 1 | sort -V | tail -n 1)" 10
    need_program node "Node.js 20 or later"
    need_version "Node.js" "$(node --version | tr -d v)" 20
    need_program npm "npm, which comes with Node.js"
}

# In one process: the projects wait for each other anyway, and starting a process for each costs more than it gains.
# The setting spares the build the system's language library, which not every machine has.
build() { DOTNET_SYSTEM_GLOBALIZATION_INVARIANT=1 dotnet build "$1" -c Release -v quiet -m:1; }

# All that the program is built from. Empty where the system can't tell.
list_sources() {
    local shape=(-c '%n %s %.Y')
    stat "${shape[@]}" "$root" >/dev/null 2>&1 || shape=(-f '%N %z %Fm') # as a Mac wants it
    (cd "$root" && find src Directory.* \( -name bin -o -name obj -o -name node_modules \) -prune -o -type f -exec stat "${shape[@]}" {} + 2>/dev/null | sort | cksum | grep -v ' 0$') || true
}

# Installs Debian packages when that is possible without asking, else names them.
need_packages() {
    local missing=() log
    for package in "$@"; do
        dpkg-query -W -f='${Status}' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
    done
    [ ${#missing[@]} -eq 0 ] && return
    if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
        say "Installing ${missing[*]} ..."
        log=$(mktemp)
        (apt-get update && DEBIAN_FRONTEND=noninteractive apt-get install -y --no-install-recommends "${missing[@]}") >"$log" 2>&1 \
            || { say "Could not install ${missing[*]}; see $log"; exit 1; }
        rm -f "$log"
    else
        say "Please install: ${missing[*]}"
        exit 1
    fi
}

# The list of libraries isn't on every user's path.
has_library() { PATH="$PATH:/usr/sbin:/sbin" ldconfig -p 2>/dev/null | grep "$1" >/dev/null; }

# What a window needs: the X client libraries and OpenGL.
prepare_window() {
    [ "$(uname -s)" = Linux ] || return 0
    has_library libGL.so.1 && has_library libX11.so.6 && return 0
    command -v dpkg-query >/dev/null || { say "Please install OpenGL (libGL.so.1) and X11 (libX11.so.6)"; exit 1; }
    need_packages libgl1 libgl1-mesa-dri libx11-6 libxrandr2 libxinerama1 libxcursor1 libxi6
}

# What a window needs on a machine without a screen.
prepare_virtual_screen() {
    [ "$(uname -s)" = Linux ] || return 0
    prepare_window
    command -v xvfb-run >/dev/null && has_library libXtst.so.6 && return 0
    command -v dpkg-query >/dev/null || { say "Please install xvfb-run and libXtst.so.6"; exit 1; }
    need_packages xvfb xauth libgl1-mesa-dri libxtst6
}

need_program dotnet "the .NET 10 SDK"
