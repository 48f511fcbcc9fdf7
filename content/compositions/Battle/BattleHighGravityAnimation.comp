# The ground pulls: a dark disc with a swirl, lines that fall onto it, sparks on its edge.
size 280,240
cut 0+100 loop
picture Battle/g_grow as layer8_g_grow at 140,180
  opacity 0:50 25:100 50:50 75:100 100:50
picture Battle/g_base as layer11_g_base at 140,180
group whirl at 140,180 scale 100,36
  picture Battle/eff_uzu as layer13_eff_uzu
    turn 0:0 100:-1080
group fall at 140,120
  picture Battle/g_line as line1 at -70,0 scale 70
    move 0:0,-60 10:0,30 in 20:0,-60 loop
    opacity 0:0 4:100 9:100 10:0 20:0 loop
  picture Battle/g_line as line2 at 58,6 scale 80
    move 0:0,-60 5:0,-60 15:0,30 in 20:0,-60 loop
    opacity 0:0 5:0 9:100 14:100 15:0 20:0 loop
  picture Battle/g_line as line3 at -6,12 scale 90
    move 0:0,-60 10:0,-60 20:0,30 in loop
    opacity 0:0 10:0 14:100 19:100 20:0 loop
picture Battle/eff_g_03 as layer12_eff_g_03 at 140,180
  scale 0:120 20:60 loop
  opacity 0:0 6:100 16:100 20:0 loop
play Battle/BattleHighGravitySparkAnimation as layer3_spark at 62,186 scale 55
  show 38+62
play Battle/BattleHighGravitySparkAnimation as layer4_spark at 214,168 scale -50,50
  show 71+29
play Battle/BattleHighGravitySparkAnimation as layer5_spark at 150,206 scale 60
  show 7+93
