# One more tap strikes.
size 180,180
cut 0+20 loop

picture Battle/btn_target_red as target
  scale 0:76 10:84 soft 20:76 soft
  opacity 0:40
picture Battle/btn_attack as action
  scale 0:100 10:107 soft 20:100 soft
