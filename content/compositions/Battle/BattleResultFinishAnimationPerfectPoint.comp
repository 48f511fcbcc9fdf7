# One of the marks lights up.
size 160,160
cut 0+181

picture Battle/eff_sp00 as flash scale 90
  scale 0:30 6:100 out 12:120
  opacity 0:100 12:0
picture Battle/thum_eff as shine scale 60
  opacity 0:0 10:90
  spin 0+180 360
picture Battle/Particles/star as star scale 170 color #FFD21F
  slam 0+9
  pulse 20+40 8
