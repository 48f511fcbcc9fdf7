# Chosen: a flash, and it is gone.
size 148,168
cut 0+14

picture Battle/eff_sp00 as flash at 74,147
  scale 0:20 4:90 out 8:110
  opacity 0:90 8:0
slot plate at 74,147
  scale 0:100 3:128 out 6:118 12:0 in
  opacity 11:100 14:0
