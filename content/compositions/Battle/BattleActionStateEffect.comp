# Somebody has chosen and waits; then it begins.
size 200,100
cut begin 111+17 -> loop
cut loop 128+20 loop
cut end 180+10

picture Battle/btm_chain_eff as glow color #FFFBEF scale 70
  pulse 128+20 8
  opacity 111:0 118:45 180:45 190:0
picture Battle/label_standby as standby
  pop 111+12
  scale 128:100 138:106 soft 148:100 soft
  show 111+69
picture Battle/label_action as action
  pop 180+8
  show 180+10
