# Three quick glints on a dome, then a rest; three times.
size 200,200
cut 0+36 loop x2
picture Battle/Strikes/shell as shell scale 90
  opacity 0:90 6:34 30:20 36:24
picture Battle/eff_sp00 as layer1_eff_sp04 scale 60
  show 0+1
  opacity 0:45
picture Battle/eff_sp00 as layer2_eff_sp05 scale 90 turn 30
  show 1+1
  opacity 0:45
picture Battle/eff_sp00 as layer3_eff_sp06 scale 116 turn 60
  show 2+1
  opacity 0:45
