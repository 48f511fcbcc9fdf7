# Light behind a card of 5 stars.
size 1136,640
cut 0+623
cut start 0+40 loop 8+32
cut end 40+10

picture Widgets/Shapes/rays_large as rays at 566,250 scale 160 color #FF7FB0
  opacity 0:0 6:50 40:50 50:0
  turn 8:0 40:15
plain #FFFFFF as flash at 568,320 size 1700,900
  opacity 0:70 4:0
