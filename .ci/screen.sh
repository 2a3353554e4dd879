# For scripts that show the game where no screen is connected. Source it.

# Installs the Debian packages of these names that are missing, if that is allowed here.
install_missing() {
    local package missing=()
    for package in "$@"; do
        dpkg-query -W -f '${db:Status-Abbrev}' "$package" 2>/dev/null | grep -q '^ii' || missing+=("$package")
    done
    if [ ${#missing[@]} -eq 0 ]; then
        return
    fi
    if ! command -v apt-get >/dev/null || [ "$(id -u)" -ne 0 ]; then
        echo "Please install these packages first: ${missing[*]}" >&2
        return 1
    fi
    echo "Installing ${missing[*]}"
    apt-get update -qq >/dev/null
    DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
}

# Starts a screen that nobody sees, with OpenGL, and sets DISPLAY. It ends with the calling script.
start_virtual_screen() {
    install_missing xvfb libgl1 libgl1-mesa-dri libfontconfig1 libx11-6 libxext6 libxcursor1 libxi6 libxrandr2 || return
    local number
    number=$(mktemp)
    Xvfb -displayfd 3 -screen 0 1920x1080x24 3>"$number" >/dev/null 2>&1 &
    screen=$!
    trap 'kill $screen 2>/dev/null' EXIT
    until [ -s "$number" ]; do
        kill -0 $screen 2>/dev/null || { echo "The virtual screen doesn't start." >&2; return 1; }
        sleep 0.1
    done
    DISPLAY=:$(cat "$number")
    # Where no screen is connected, there are no loudspeakers either.
    export DISPLAY SDL_AUDIODRIVER=dummy
    rm "$number"
}
