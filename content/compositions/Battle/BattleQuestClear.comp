# The fight is won: two bands, the word, and the light goes out.
cut 0+70

plain #16121C as black size 2400,1400
  opacity 0:60 10:60 15:80 49:80 57:100
group bands
  opacity 57:100 65:0
  picture Battle/eff_boss_kire_cut02 as band1 at 0,36 scale 130,116 turn -3
    sweep 8+8 right
  picture Battle/boss_kire_cut_base_dummy as band2 at 0,0 scale 130,100 turn -3
    sweep 10+6 right
  picture Battle/eff_boss_kire_line02 as lines scale 160,100 turn -3
    move 12:900,0 24:-100,0 out 57:-260,0
    opacity 10:0 12:100
group shininess
  show 17+48
  opacity 57:100 65:0
  picture Battle/eff_ko_03 as rays scale 220
    scale 17:60 24:100 out
    turn 17:0 70:40
  picture Battle/Particles/star as star1 at -420,-150 scale 150
    pop 19
    spin 0+40 360
  picture Battle/Particles/star as star2 at 430,-120 scale 190
    pop 22
    spin 0+50 -360
  picture Battle/Particles/star as star3 at -330,170 scale 170
    pop 25
    spin 0+46 -360
  picture Battle/Particles/star as star4 at 350,170 scale 130
    pop 28
    spin 0+36 360
picture Battle/pve_clear as layer2_pve_clear_png scale 112
  slam 15+9
  shake 19+8 12
  leave 57+5 left
plain #fff as white size 2400,1400
  flash 17+8
