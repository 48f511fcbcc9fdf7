# The mark becomes a button.
size 180,180
cut 0+7

picture Battle/btn_target_red as target
  scale 0:100 7:76 in
  opacity 3:100 7:40
picture Battle/btn_attack as action
  show 2+6
  scale 2:20 5:118 out 7:100 soft
