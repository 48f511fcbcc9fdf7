# A ring of light that hums around somebody.
size 200,200
cut 0+6 loop x12
picture Battle/Particles/ring as layer2_eff_sp01
  scale 0:200 3:214 6:200
  opacity 0:30 3:46 6:30
picture Battle/Particles/ring as layer3_eff_sp01
  scale 0:150 6:200
  opacity 0:0 3:40 6:0
picture Battle/eff_sp00 as layer4_eff_sp02 scale 120
  opacity 0:4 3:10 6:4
