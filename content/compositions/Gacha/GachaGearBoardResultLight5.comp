# The dart is in ring 5: all else goes dark.
size 850,850
cut 0+70

picture dim at 425,425
  opacity 0:0 4:100 60:100 70:0
picture sector at 425,425
  opacity 0:0 2:100 6:40 12:100 18:40 24:100 60:100 70:0
picture ring_4 as pass_1 at 425,425
  show 1+3
picture ring_3 as pass_2 at 425,425
  show 4+3
picture ring_2 as pass_3 at 425,425
  show 7+3
picture ring_1 as pass_4 at 425,425
  show 10+3
picture ring_4 as pass_5 at 425,425
  show 13+3
picture ring_3 as pass_6 at 425,425
  show 16+3
picture ring_2 as pass_7 at 425,425
  show 19+3
picture ring_1 as pass_8 at 425,425
  show 22+3
picture ring_5 as lit at 425,425
  show 25
  opacity 25:100 29:40 33:100 37:40 41:100 60:100 70:0
