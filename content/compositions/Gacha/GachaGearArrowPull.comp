# Pull!
size 1136,640
cut 0+140 loop

picture arrow at 352,506
  move 0:0,0 20:0,24 soft 35:0,0 soft 55:0,24 soft 70:0,0 soft 90:0,24 soft 105:0,0 soft 125:0,24 soft 140:0,0 soft
  scale 0:100 20:96,104 soft 35:100 soft 55:96,104 soft 70:100 soft 90:96,104 soft 105:100 soft 125:96,104 soft 140:100 soft
picture Gacha/Words/pull as pull at 862,500 turn -5
