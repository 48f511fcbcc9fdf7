# The plate turns over.
size 180,180
cut 0+7

picture Battle/btm_move_go_base as old
  show 0+4
  scale 0:100 4:12,108 in
picture Battle/btm_move_cancel_base as new
  show 4+4
  scale 4:12,108 7:100 out
picture Battle/btm_move_gauge as flash
  scale 4:100 7:130 out
  opacity 0:0 4:0 4:100 7:0
