# The dart is in ring 4: all else goes dark.
size 850,850
cut 0+70

picture dim at 425,425
  opacity 0:0 4:100 60:100 70:0
picture sector at 425,425
  opacity 0:0 2:100 6:40 12:100 18:40 24:100 60:100 70:0
picture ring_3 as pass_1 at 425,425
  show 1+3
picture ring_2 as pass_2 at 425,425
  show 4+3
picture ring_1 as pass_3 at 425,425
  show 7+3
picture ring_3 as pass_4 at 425,425
  show 10+3
picture ring_2 as pass_5 at 425,425
  show 13+3
picture ring_1 as pass_6 at 425,425
  show 16+3
picture ring_4 as lit at 425,425
  show 19
  opacity 19:100 23:40 27:100 31:40 35:100 60:100 70:0
