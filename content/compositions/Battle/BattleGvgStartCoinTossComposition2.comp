# One face of the coin in a turn.
size 170,170
cut 0+8
picture Battle/coin_yellow as face
  turn 0:0 8:360
