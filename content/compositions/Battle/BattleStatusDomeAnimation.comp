# A dome closes over somebody; light runs over it.
size 240,260
cut 0+12 -> hold
cut hold 12+60 loop
picture Battle/Strikes/shell as shell at 120,130 scale 82 color #5CE4FF
  scale 0:20 6:112 out 9:96 12:100
  opacity 0:0 4:100 12:88 42:66 72:88
picture Battle/Particles/spark as spark1 at 66,84 scale 70
  show 20+14
  pop 20
  turn 20:0 34:90
picture Battle/Particles/spark as spark2 at 172,140 scale 50
  show 44+14
  pop 44
  turn 44:0 58:90
