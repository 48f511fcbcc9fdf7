# The boss has had enough.
cut 0+60
sound 0 se_boss_angry

group rootCanvasGroup
  plain #16121C as dark size 2400,1400
    opacity 0:0 4:55 49:55 58:0
  picture Battle/boss_eff01 as burst scale 240
    show 0+9
    scale 0:30 9:120 out
  group band turn -5
    scale 5:100,0 9:100,106 out 11:100,100 45:100,100 49:100,0 in
    picture Battle/boss_kire_cut_base_dummy as layer7_boss_kire_cut_base_dummy_png at 0,18 scale 140,134
      show 5+44
    picture Battle/boss_text_base as layer9_boss_kire_cut_base_dummy_png scale 140,112
      show 5+44
    picture Battle/eff_boss_kire_line01 as lines1 scale 160,100
      show 5+44
      move 5:1500,0 49:-1500,0
    picture Battle/eff_boss_kire_line02 as lines2 at 700,30 scale 160,100
      show 5+44
      move 5:1500,0 49:-1900,0
  slot characterImage at -250,-10
    show 6+41
    move 6:-700,0 12:0,0 out 41:30,0 47:900,0 in
  picture Battle/boss_kire_text as layer2_boss_kire_text_png at 210,30 scale 112 turn -5
    slam 8+10
    shake 14+30 7
    leave 54+6
  plain #fff as white size 2400,1400
    flash 1+7
