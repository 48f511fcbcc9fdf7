# It burns down.
size 180,180
cut 0+161

picture Battle/btm_chain_eff as burst
  scale 0:100 20:30 in
  opacity 0:70 20:0
picture Battle/btm_chain_base as goBase
  opacity 0:100 14:100 24:0
picture Battle/btm_chain_lock_base as lockBase
  opacity 0:0 14:0 24:100
picture Battle/btm_chain_Burst_label as before at 90,122 scale 82
  opacity 0:100 10:0
picture Battle/btm_chain_label as after at 90,122 scale 84
  opacity 0:0 24:0 34:100
