# Light behind a card of 3 stars.
size 1136,640
cut 0+623
cut start 0+40 loop 8+32
cut end 40+10

picture Widgets/Shapes/rays_large as rays at 756,250 scale 160 color #DDE8F6
  opacity 0:0 6:38 40:38 50:0
  turn 8:0 40:15
picture splash_1 as far at 756,250 scale 150
  opacity 0:0 3:100 40:100 46:0
  scale 8:100 24:106 soft 40:100 soft
plain #FFFFFF as flash at 568,320 size 1700,900
  opacity 0:70 4:0
