# A flash where a number changes.
size 240,240
rate 29.97
cut 0+30

picture Battle/Particles/ring as ring
  scale 0:20 10:220 out
  opacity 0:100 5:100 11:0
picture Battle/Strikes/blow_middle as blow scale 90
  scale 0:40 4:110 out 8:120
  opacity 0:100 5:100 9:0
picture Battle/Particles/shard as shard1
  move 0:0,0 20:-112,-64 out
  turn 0:0 24:300
  opacity 0:100 16:100 24:0
picture Battle/Particles/shard as shard2
  move 0:0,0 20:30,-118 out
  turn 0:0 24:-260
  opacity 0:100 15:100 23:0
picture Battle/Particles/star as star1
  move 0:0,0 22:110,-40 out
  turn 0:0 28:320
  opacity 0:100 20:100 28:0
picture Battle/Particles/star as star2
  move 0:0,0 22:-84,88 out
  turn 0:0 28:-300
  opacity 0:100 20:100 28:0
picture Battle/Particles/shard as shard3
  move 0:0,0 18:72,92 out
  turn 0:0 24:200
  opacity 0:100 14:100 22:0
