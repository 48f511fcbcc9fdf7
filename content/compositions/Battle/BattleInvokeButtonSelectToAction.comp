# The mark gets its word: one more tap strikes.
size 148,168
cut 0+7

picture Battle/Bars/target as target
  opacity 0:100 3:0
slot guide
  scale 0:130 4:94 in 6:100 soft
  opacity 0:0 2:100
slot plate at 74,147
  scale 0:0 2:20 5:118 out 7:100 soft
