# What the four commands share. Sourced at the root of the repository.
export DOTNET_CLI_TELEMETRY_OPTOUT=1 DOTNET_NOLOGO=1 DOTNET_SKIP_FIRST_TIME_EXPERIENCE=1
# ./test reads what the runner says.
export DOTNET_CLI_UI_LANGUAGE=en

say() { echo "$*" >&2; }

# System packages: on Debian as root they are installed, elsewhere they are named.
need_tools() {
  case "$PWD" in *%[0-9a-fA-F][0-9a-fA-F]* | *[*?]*)
    say "The .NET SDK cannot build in a folder with *, ? or a code such as %20 in its name: $PWD"
    exit 1
  esac
  if ! command -v dotnet >/dev/null || ! dotnet --list-sdks | grep -q '^10\.'; then
    say "The .NET SDK 10 is missing: https://dotnet.microsoft.com/download"
    exit 1
  fi
  local missing=()
  command -v node >/dev/null || missing+=(nodejs)
  command -v npm >/dev/null || missing+=(npm)
  if [ "$(uname -s)" = Linux ]; then
    local libraries; libraries=$(ldconfig -p 2>/dev/null || /sbin/ldconfig -p)
    case "$libraries" in *libEGL.so.1*) ;; *) missing+=(libegl1) ;; esac
    case "$libraries" in *libGL.so.1*) ;; *) missing+=(libgl1) ;; esac
    [ -n "$(find /usr/lib /usr/lib64 -name swrast_dri.so -print -quit 2>/dev/null)" ] || missing+=(libgl1-mesa-dri)
    # The SDK does not start without it. The library's own package has its version in its name.
    case "$libraries" in *libicuuc.so*) ;; *) missing+=(libicu-dev) ;; esac
  fi
  [ ${#missing[@]} = 0 ] && return
  if [ "$(id -u)" = 0 ] && command -v apt-get >/dev/null; then
    say "Installing ${missing[*]} ..."
    apt-get update -qq >/dev/null && DEBIAN_FRONTEND=noninteractive apt-get install -y -qq --no-install-recommends "${missing[@]}" >/dev/null || exit 1
  else
    say "These system packages are missing (Debian's names): ${missing[*]}"
    exit 1
  fi
}

# The folder `content` itself changes when its packages are installed.
changed_since() { [ ! -e "$1" ] || [ -n "$(find src content tests scripts Directory.*.props Halvo.slnx -newer "$1" -not -path content -not -path '*/node_modules*' -print -quit)" ]; }

# One builds at a time: the programs share what they are made of. A turn whose owner is gone is over.
take_turn() {
  local turn=artifacts/building problem owner told=
  mkdir -p artifacts
  until problem=$(LC_ALL=C mkdir "$turn" 2>&1); do
    case "$problem" in *"File exists"*) ;; *) say "Nothing can be built in $PWD: $problem"; exit 1 ;; esac
    owner=$(cat "$turn/owner" 2>/dev/null || true)
    # Another user's process takes no signals, but it can be seen.
    if [ -n "$owner" ] && ! kill -0 "$owner" 2>/dev/null && [ ! -e "/proc/$owner" ]; then
      rm -rf "$turn" || exit 1
      continue
    fi
    [ -n "$told" ] || say "Waiting: somebody else is building here (process ${owner:-unknown}) ..."
    told=1
    sleep 0.5
  done
  trap end_turn EXIT
  echo $$ >"$turn/owner"
}

end_turn() {
  rm -rf artifacts/building
  trap - EXIT
}

is_built() { [ -e artifacts/content/builtin.pack ] && ! changed_since "artifacts/built-$1"; }

# Builds one program and the content, only if a file has changed since the last time. Whoever has built here has the tools.
build() {
  is_built "$1" && return
  take_turn
  # Somebody else may have done it meanwhile.
  is_built "$1" || build_now "$1"
  end_turn
}

build_now() {
  local stamp="artifacts/built-$1"
  need_tools
  say "Building ..."
  touch "$stamp.new"
  dotnet build "$(ls -d src/"$1" tests/"$1" 2>/dev/null)" -c Release -v q --nologo >&2
  if ! build_content; then
    # The game goes on without what is broken; it is tried again at the next start.
    [ "$1" = Desktop ] && [ -e artifacts/content/builtin.pack ] || exit 1
    say "The content has errors; the game starts without what is broken."
    return 0
  fi
  mv "$stamp.new" "$stamp"
}

build_all() {
  local code=0
  take_turn
  { dotnet build Halvo.slnx -c Release -v q --nologo && build_content; } || code=$?
  end_turn
  return $code
}

build_content() {
  artifacts/bin/ContentBuilder/release/content-builder >&2
}

# Pictures are large: glibc asks for their memory in large pieces, and the game starts a fifth sooner.
take_large_pieces() { export GLIBC_TUNABLES="${GLIBC_TUNABLES:+$GLIBC_TUNABLES:}glibc.malloc.hugetlb=1:glibc.malloc.arena_max=2"; }

# A program with a window: on a bare machine in a virtual display, or without any.
exec_program() {
  take_large_pieces
  if [ "$(uname -s)" = Linux ] && [ -z "${DISPLAY:-}${WAYLAND_DISPLAY:-}" ]; then
    if command -v xvfb-run >/dev/null && command -v xauth >/dev/null; then
      say "There is no display; using a virtual one."
      exec xvfb-run -a -s "-screen 0 1280x800x24" "$@"
    fi
    say "There is no display; drawing without one."
    export SDL_VIDEODRIVER=offscreen
  fi
  exec "$@"
}

# Only Linux draws into memory; elsewhere the window stays hidden.
hide_window() { [ "$(uname -s)" != Linux ] || export SDL_VIDEODRIVER=offscreen; }

# What is measured is the program as it is played.
exec_hidden() {
  take_large_pieces
  hide_window
  exec "$@"
}

run_tour() {
  hide_window
  artifacts/bin/Tour/release/Tour "$@"
}
