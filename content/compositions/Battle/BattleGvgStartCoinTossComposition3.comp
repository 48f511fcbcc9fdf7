# The other face.
size 170,170
cut 0+64
picture Battle/coin_black as face
  turn 0:0 8:360
