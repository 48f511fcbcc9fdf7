# Where the dart strikes.
size 400,400
cut 0+10

picture burst at 200,200 scale 60
  scale 0:30 3:110 out 10:0 in
picture splash_1 as near at 200,200
  scale 0:20 8:120 out
  opacity 0:100 6:100 10:0
picture splash_3 as far at 200,200
  scale 1:40 10:160 out
  opacity 1:100 7:100 10:0
