# Two bands close over the row while it changes.
cut 0+30

plain #16121C as band_top at 568,60 size 1800,240 turn -5
  move 0:0,-300 5:0,0 out 25:0,0 30:0,-300 in
plain #16121C as band_bottom at 568,580 size 1800,240 turn -5
  move 0:0,300 5:0,0 out 25:0,0 30:0,300 in
picture splash_2 as sparks at 568,320 scale 150
  turn 0:0 30:20
  show 3+24
plain #FFFFFF as flash at 568,320 size 1800,900
  flash 0+6
