# Flames from four corners, and all is black.
size 1136,852
cut 0+9

film Widgets/Fire/white_1..3 every 1 color #16121C anchor 0.5,0.96 at 625,832 turn 26 scale 300
  show 3+6
  scale 3:100 6:333
  move 3:0,0 6:-102,-74
film Widgets/Fire/white_1..3 every 1 color #16121C anchor 0.5,0.96 at 13,1224 turn 26 scale 300
  show 1+8
  scale 1:100 4:250
  move 1:0,0 4:-102,-74
film Widgets/Fire/white_1..3 every 1 color #16121C anchor 0.5,0.96 at 627,980 turn 26 scale 300
  show 1+8
  scale 1:100 4:250
  move 1:0,0 4:-102,-74
film Widgets/Fire/white_1..3 every 1 color #16121C anchor 0.5,0.96 at 1019,894 turn 26 scale 300
  show 1+8
  scale 1:100 4:300
  move 1:0,0 4:150,12
plain #16121C as black size 2400,1800
  show 5+4
  opacity 5:0 9:100
