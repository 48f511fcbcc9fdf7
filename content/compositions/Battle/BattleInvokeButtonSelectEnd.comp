# The mark closes.
size 180,180
cut 0+3

picture Battle/btn_target_red as target
  scale 0:100 3:40 in
  opacity 0:100 3:0
