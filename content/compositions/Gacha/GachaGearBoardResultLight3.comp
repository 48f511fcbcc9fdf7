# The dart is in ring 3: all else goes dark.
size 850,850
cut 0+70

picture dim at 425,425
  opacity 0:0 4:100 60:100 70:0
picture sector at 425,425
  opacity 0:0 2:100 6:40 12:100 18:40 24:100 60:100 70:0
picture ring_2 as pass_1 at 425,425
  show 1+3
picture ring_1 as pass_2 at 425,425
  show 4+3
picture ring_3 as lit at 425,425
  show 7
  opacity 7:100 11:40 15:100 19:40 23:100 60:100 70:0
