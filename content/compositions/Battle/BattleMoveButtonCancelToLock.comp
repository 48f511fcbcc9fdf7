# The colour goes.
size 180,180
cut 0+6

picture Battle/btm_move_cancel_base as old
  show 0+4
  scale 0:100 4:12,108 in
picture Battle/btm_move_lock_base as new
  show 4+3
  scale 4:12,108 6:100 out
picture Battle/btm_move_gauge as flash
  scale 4:100 6:130 out
  opacity 0:0 4:0 4:100 6:0
