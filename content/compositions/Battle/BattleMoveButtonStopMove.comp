# Somebody holds the feet fast: a lock snaps shut and rattles.
size 180,180
cut begin 0+30 -> loop
cut loop 30+80 loop
cut end 80+81

picture Battle/btm_move_lock_base as lockBase
  move 10:0,0 13:0,9 out 17:0,0
picture Battle/btm_move_lock_base02 as stop
  slam 8+9
  show 8+112
  turn 30:0 34:-7 38:6 42:-4 46:0 110:0
