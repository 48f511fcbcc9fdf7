# The funnel of a whirlwind.
size 220,320
cut 0+42 loop
picture Battle/g_grow as dust at 110,306 scale 100,60 opacity 60
  pulse 0+14 16
film Battle/eff_tornado01..07 every 2
