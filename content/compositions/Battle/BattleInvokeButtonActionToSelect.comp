# The word goes, the mark stays.
size 148,168
cut 0+7

slot guide
  opacity 0:100 4:0
picture Battle/Bars/target as target
  opacity 2:0 6:100
slot plate at 74,147
  scale 0:100 5:10 in
  opacity 4:100 6:0
