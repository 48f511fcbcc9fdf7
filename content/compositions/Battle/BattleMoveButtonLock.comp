# The legs rest; the colour comes back from below.
size 180,180
cut 0+150

picture Battle/btm_move_lock_base as lockBase
picture Battle/Hand/surface as surface
picture Battle/btm_move_go_base as fill
