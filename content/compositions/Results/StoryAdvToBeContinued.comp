# To be continued: a red line runs in, a stamp hits it, and the band fades.
size 1136,852
cut 0+70

plain #000000 as shade size 2272,1704 opacity 60
  opacity 0:100 10:133 57:133 65:0
picture Adventure/to_be_continued_band as base scale 200,100
  opacity 57:100 65:0
plain #E71858 as upper at 568,352 size 1136,5
  opacity 57:100 65:0
plain #E71858 as lower at 568,501 size 1136,5
  move 10:1138,0 15:0,0
  opacity 57:100 65:0
plain #FFFFFF as white size 2272,1704
  opacity 17:100 19:10 22:0
  show 17+53
picture Adventure/to_be_continued_stamp as stamp
  show 15+55
  opacity 15:50 17:100 57:100 65:0
  scale 15:350 17:90 19:105 20:100
