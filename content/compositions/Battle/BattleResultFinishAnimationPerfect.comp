# Three knock-outs: three marks and the word.
size 1136,640
cut 0+60
sound 5 se_ko_up
sound 8 se_ko_up
sound 11 se_ko_up
sound 29 se_collection_finish

slot point1 at 468,250
  show 5+55
slot point2 at 568,250
  show 8+52
slot point3 at 668,250
  show 11+49
picture Battle/eff_ko_03 as rays at 568,380
  scale 29:60 35:180 out
  turn 29:0 60:30
  opacity 0:0 29:0 30:80 60:60
picture Battle/Rating/perfect as perfect at 568,380
  slam 24+9
  shake 29+8 8
