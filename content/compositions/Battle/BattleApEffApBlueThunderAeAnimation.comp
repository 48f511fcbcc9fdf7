# Power that crackles.
size 160,90
cut 0+30 loop

film Battle/eff_electric_up01..06 as low every 2 at 80,64
  show 0+12 16+12
film Battle/eff_electric_up01..06 as high every 2 at 80,30 scale -100,100
  start 6
  show 0+12
