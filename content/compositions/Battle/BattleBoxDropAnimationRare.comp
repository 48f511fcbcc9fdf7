# A box jumps out of somebody who has lost.
size 260,260
cut 15+30

picture Battle/15_shadow as shadow at 130,226 scale 60
  scale 15:30 24:60 out 33:100 in 45:100
  show 15+30
picture Battle/thum_eff as glow at 130,150 color #FFE06A
  scale 30:0 38:100 out
  turn 15:0 45:40
  opacity 30:0 34:90 45:70
picture Battle/thum_booty02 as box at 130,166 scale 90
  move 15:0,20 24:0,-110 out 33:0,0 in 36:0,-18 out 39:0,0 in
  scale 15:30 20:100 out 33:100 34:116,80 37:96,106 39:106,94 42:100
  turn 15:-30 33:0
  show 15+39
