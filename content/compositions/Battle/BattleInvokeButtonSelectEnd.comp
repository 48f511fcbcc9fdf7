# The mark closes.
size 148,168
cut 0+3

picture Battle/Bars/target as target
  scale 0:100 3:40 in
  opacity 0:100 3:0
