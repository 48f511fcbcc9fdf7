# On the card itself: what was asked for does not happen.
size 200,100
cut 110+40

picture Battle/Particles/burst as burst color #A9A2B3 scale 180
  scale 110:40 116:200 out
  opacity 110:80 122:0
picture Battle/label_cancel as echo scale 200
  scale 112:100 126:170 out
  opacity 110:0 112:60 126:0
picture Battle/label_cancel as label scale 200
  slam 110+9
  shake 118+8 6
  opacity 138:100 149:0
