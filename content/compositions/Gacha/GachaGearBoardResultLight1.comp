# The dart is in ring 1: all else goes dark.
size 850,850
cut 0+70

picture dim at 425,425
  opacity 0:0 4:100 60:100 70:0
picture sector at 425,425
  opacity 0:0 2:100 6:40 12:100 18:40 24:100 60:100 70:0
picture ring_1 as lit at 425,425
  show 1
  opacity 1:100 5:40 9:100 13:40 17:100 60:100 70:0
