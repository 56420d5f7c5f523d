# Functions for ./play, ./test and the scripts that build. Checks that .NET and Node.js are installed.

export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

fail() {
  echo "$1" >&2
  exit 1
}

# need_packages NAME...: installs the Debian packages that are missing. Does nothing on other systems, whose desktops include what the game
# needs.
need_packages() {
  command -v dpkg-query >/dev/null && command -v apt-get >/dev/null || return 0
  local package missing=()
  for package in "$@"; do
    dpkg-query -W -f '${Status}\n' "$package" 2>/dev/null | grep -q 'ok installed' || missing+=("$package")
  done
  ((${#missing[@]})) || return 0
  ((EUID == 0)) || fail "Some system packages are missing. Run: sudo apt-get install ${missing[*]}"

  echo "Installing ${missing[*]}" >&2
  apt-get update -qq >&2 || true # if one source can't be reached, another may have the packages
  DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null
}

# build ARGUMENT...: runs "dotnet build", and prints its output only if it fails.
build() {
  local output
  output=$(dotnet build --verbosity quiet -consoleLoggerParameters:NoSummary "$@" 2>&1) || fail "$output"
}

command -v dotnet >/dev/null || fail "dotnet was not found. Install the .NET 10 SDK."
command -v npm >/dev/null || fail "npm was not found. Install Node.js: the icons and fonts are npm packages."

window_packages=(libgl1 libglx-mesa0 libgl1-mesa-dri libx11-6 libxcursor1 libxi6 libxinerama1 libxrandr2)
