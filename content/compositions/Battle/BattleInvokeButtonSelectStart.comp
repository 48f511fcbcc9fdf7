# A mark around somebody who can be chosen.
size 148,168
cut 0+5

picture Battle/Bars/target as target
  scale 0:170 4:92 in 5:100
  opacity 0:0 2:100
