# Sparks jump around the feet of somebody who is struck from the side, too, and the floor glows.
size 240,120
cut 0+90
picture Battle/Strikes/ground_ring as glow at 120,60 scale 92 color #E71858
  turn 0:0 90:20
  opacity 0:0 6:90 70:60 90:0
picture Battle/Strikes/ground_star as light at 120,60 scale 60 color #FFD21F
  scale 0:40 8:100 out 90:112
  opacity 0:0 4:100 30:50 90:0
picture Battle/eff_tuigeki_03 as spark1 at 46,66 scale 34
  show 0+2 15+2 30+2 45+2 60+2 75+2
picture Battle/eff_tuigeki_02 as spark2 at 46,66 scale 34
  show 2+2 17+2 32+2 47+2 62+2 77+2
picture Battle/eff_tuigeki_01 as spark3 at 46,66 scale 34
  show 4+2 19+2 34+2 49+2 64+2 79+2
picture Battle/eff_tuigeki_03 as spark4 at 120,92 scale 44
  show 4+2 19+2 34+2 49+2 64+2 79+2
picture Battle/eff_tuigeki_02 as spark5 at 120,92 scale 44
  show 6+2 21+2 36+2 51+2 66+2 81+2
picture Battle/eff_tuigeki_01 as spark6 at 120,92 scale 44
  show 8+2 23+2 38+2 53+2 68+2 83+2
picture Battle/eff_tuigeki_03 as spark7 at 194,62 scale 38
  show 8+2 23+2 38+2 53+2 68+2 83+2
picture Battle/eff_tuigeki_02 as spark8 at 194,62 scale 38
  show 10+2 25+2 40+2 55+2 70+2 85+2
picture Battle/eff_tuigeki_01 as spark9 at 194,62 scale 38
  show 12+2 27+2 42+2 57+2 72+2 87+2
