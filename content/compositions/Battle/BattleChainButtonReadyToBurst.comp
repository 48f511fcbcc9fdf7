# All strike.
size 180,180
cut 0+7

picture Battle/btm_chain_eff as burst
  scale 4:40 7:110 out
  opacity 0:0 4:0 4:100 7:60
picture Battle/btm_chain_base as old
  show 0+4
  scale 0:100 4:12,108 in
picture Battle/btm_chain_base as new
  show 4+4
  scale 4:12,108 7:100 out
picture Battle/btm_chain_gauge as flash
  scale 4:100 7:130 out
  opacity 0:0 4:0 4:100 7:0
picture Battle/Particles/flame as spark1 color #C05BFF
  move 4:0,0 7:-70,-50 out
  opacity 0:0 4:0 4:100 7:20
picture Battle/Particles/flame as spark2 color #C05BFF
  move 4:0,0 7:66,-60 out
  opacity 0:0 4:0 4:100 7:20
picture Battle/Particles/flame as spark3 color #C05BFF
  move 4:0,0 7:10,-86 out
  opacity 0:0 4:0 4:100 7:20
picture Battle/btm_chain_Ready_label as before at 90,122 scale 82
  show 0+4
picture Battle/btm_chain_Burst_label as after at 90,122 scale 82
  show 4+4
  scale 4:190 7:100 in
