# It breaks: a flash, and pieces in all directions.
size 200,200
cut 0+5
picture Battle/eff_sp00 as layer15_eff_sp00
  scale 0:90 5:170 out
  opacity 0:100 4:50 5:0
picture Battle/Strikes/shell as layer16_shell scale 88
  scale 0:100 5:125 out
  opacity 0:100 2:90 5:0
picture Battle/Particles/shard as piece1 scale 110
  move 0:-20,-30 5:-96,-88 out
  turn 0:0 5:160
  opacity 0:100 3:100 5:0
picture Battle/Particles/shard as piece2 scale 90
  move 0:24,-36 5:92,-98 out
  turn 0:40 5:-120
  opacity 0:100 3:100 5:0
picture Battle/Particles/shard as piece3 scale 120
  move 0:34,4 5:116,8 out
  turn 0:80 5:220
  opacity 0:100 3:100 5:0
picture Battle/Particles/shard as piece4 scale 80
  move 0:20,40 5:78,92 out
  turn 0:0 5:-180
  opacity 0:100 3:100 5:0
picture Battle/Particles/shard as piece5 scale 100
  move 0:-22,38 5:-84,96 out
  turn 0:10 5:190
  opacity 0:100 3:100 5:0
picture Battle/Particles/shard as piece6 scale 90
  move 0:-36,2 5:-118,-4 out
  turn 0:60 5:-90
  opacity 0:100 3:100 5:0
picture Battle/Particles/shard as piece7 scale 70
  move 0:0,-44 5:6,-124 out
  turn 0:0 5:140
  opacity 0:100 3:100 5:0
