# Something that somebody wears works: a short flash around them.
size 200,200
cut 0+9
picture Battle/eff_sp00 as layer1_eff_sp00
  scale 0:40 4:115 out 9:130
  opacity 0:60 5:45 9:0
picture Battle/Particles/ring as layer3_eff_sp01
  scale 0:60 9:260 out
  opacity 0:100 4:100 9:0
picture Battle/Particles/ring as layer4_eff_sp01
  scale 0:20 2:40 9:190 out
  opacity 0:0 2:100 6:100 9:0
picture Battle/eff_sp00 as layer5_eff_sp02
  scale 0:130 9:50 out
  opacity 0:0 2:100 9:0
