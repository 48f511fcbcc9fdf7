# The button goes back.
size 180,180
cut 0+7

picture Battle/btn_target_red as target
  scale 0:76 7:100 out
  opacity 0:40 4:100
picture Battle/btn_attack as action
  show 0+5
  scale 0:100 5:10 in
