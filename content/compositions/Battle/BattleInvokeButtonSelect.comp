# The mark waits.
size 148,168
cut 0+20 loop

picture Battle/Bars/target as target
  scale 0:100 10:94 soft 20:100 soft
