# Called.
size 180,180
cut 0+7

picture Battle/btm_chain_base as old
  show 0+4
  scale 0:100 4:12,108 in
picture Battle/btm_chain_base as new
  show 4+4
  scale 4:12,108 7:100 out
picture Battle/btm_chain_gauge as flash
  scale 4:100 7:130 out
  opacity 0:0 4:0 4:100 7:0
picture Battle/btm_chain_go_label as before at 90,122 scale 82
  show 0+4
picture Battle/btm_chain_Ready_label as after at 90,122 scale 82
  show 4+4
  scale 4:170 7:100 in
