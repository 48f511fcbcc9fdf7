# Somebody is out: two letters hit the place where they stood.
size 460,280
cut 7+33
sound 7 se_ko

picture Battle/eff_ko_03 as rays
  scale 7:40 12:96 out 40:104
  turn 7:0 40:24
  opacity 7:90 32:90 39:0
picture Battle/eff_ko_04 as flash
  scale 7:20 10:84 out 14:100
  opacity 7:100 11:100 16:0
picture Battle/eff_sp00 as white scale 190
  flash 7+5
group letters
  shake 12+8 9
  picture Battle/ko_k as k at -64,0 scale 62
    slam 7+10
    leave 34+6
  picture Battle/ko_o as o at 72,0 scale 62
    slam 10+10
    leave 34+6
