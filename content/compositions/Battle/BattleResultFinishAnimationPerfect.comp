# Three knock-outs: three marks, and in their place the word. It stands below the faces, on the edge of the title.
size 1136,640
cut 0+60
sound 5 se_ko_up
sound 8 se_ko_up
sound 11 se_ko_up
sound 29 se_collection_finish

slot point1 at 448,318
  show 5+25
slot point2 at 568,318
  show 8+22
slot point3 at 688,318
  show 11+19
picture Battle/eff_ko_03 as rays at 568,318
  scale 29:60 35:180 out
  turn 29:0 60:30
  opacity 0:0 29:0 30:80 42:0
picture Battle/Rating/perfect as perfect at 568,320 scale 78
  slam 24+9
  shake 29+8 8
