# Somebody is out: two letters hit the place where they stood.
size 460,280
cut 7+33
sound 7 se_ko

picture Battle/eff_ko_03 as rays
  scale 7:40 12:90 out 40:100
  turn 7:0 40:24
  opacity 7:80 28:80 34:0
picture Battle/eff_ko_04 as flash
  scale 7:20 10:84 out 14:100
  opacity 7:100 11:100 16:0
picture Battle/eff_sp00 as white scale 190
  flash 7+5
group letters
  shake 10+5 8
  shake 18+5 8
  scale 30:100 32:108 out 36:0 in
  show 7+28
  group first
    scale 7:220 10:94 in 12:100
    picture Battle/ko_k as k at -112,0 scale 78
    picture Battle/ko_dot as ko_dot at -4,0 scale 62
  group second
    show 15+20
    scale 15:220 18:94 in 20:100
    picture Battle/ko_o as o at 84,0 scale 78
    picture Battle/ko_dot as ko_dot_2 at 196,0 scale 62
