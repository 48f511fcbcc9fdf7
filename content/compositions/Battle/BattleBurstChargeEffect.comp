# A spark has reached the chain.
size 160,160
cut 16+11

picture Battle/Particles/ring as ring color #D58BFF
  scale 16:40 27:190 out
  opacity 16:100 27:0
picture Battle/Particles/spark as spark color #FFFBEF
  scale 16:300 27:60 in
  turn 16:0 27:90
  opacity 24:100 27:0
slot number at 80,54
  scale 16:150 20:100 out
  opacity 23:100 27:0
