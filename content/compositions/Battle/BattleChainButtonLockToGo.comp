# Long enough: the colour comes in.
size 180,180
cut 0+4

picture Battle/btm_chain_lock_base as lockBase
  opacity 0:100 4:0
  scale 0:100 4:112
picture Battle/btm_chain_base as goBase
  opacity 0:0 1:100
  scale 0:60 3:116 out 4:108
picture Battle/btm_chain_gauge as ring
  scale 0:120 4:140
  opacity 0:100 4:0
picture Battle/btm_chain_go_label as label at 90,122 scale 82
  scale 0:160 4:100 in
