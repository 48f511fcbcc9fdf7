# A flash where the wind strikes, three times.
size 208,208
cut 0+10 loop x2
picture Battle/eff_hit_s04
  show 0+2
picture Battle/eff_hit_s03
  show 2+2
picture Battle/eff_hit_s01
  show 4+2
picture Battle/eff_hit_s02
  show 6+4
  opacity 6:100 10:5
