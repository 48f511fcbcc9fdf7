# The boss has had enough.
cut 0+60
sound 0 se_boss_angry

group rootCanvasGroup
  plain #0B0412 as dark size 2400,1400
    opacity 0:0 4:86 47:86 58:0
  picture Battle/boss_eff01 as burst scale 240
    show 0+9
    scale 0:30 9:120 out
  picture Battle/Moments/focus as lines scale 260 color #E71858
    show 5+42
    turn 5:-3 47:3
  picture Battle/Moments/rage_band as layer9_boss_kire_cut_base_dummy_png
    show 5+44
    scale 5:100,0 8:100,104 out 10:100,100 44:100,100 48:100,0 in
  picture Battle/Moments/rage_streaks as streaks scale 200
    show 7+40
    move 7:160,-21 47:-160,21
  film Battle/Moments/rage_fire_1..3 every 2 at -184,10 scale 200
    show 6+41
    move 6:-900,0 10:24,0 out 12:0,0 44:0,0 47:-1300,0 in
  slot characterImage at -190,511 scale -131,131 turn -4
    show 6+41
    move 6:-900,0 10:24,0 out 12:0,0 44:0,0 47:-1300,0 in
  group veinPlace at -382,-182
    move 44:0,0 47:-1300,0 in
    picture Battle/Moments/rage_vein as vein scale 115 turn 12
      pop 14+6
      pulse 20+9 10
  group words at 262,32
    move 44:0,0 47:-1600,0 in
    picture Battle/Moments/ink as ink at 6,20 scale 200 color #16121C
      pop 9+5
    picture Battle/Moments/rage_text as layer2_boss_kire_text_png turn -8
      show 8+52
      scale 8:240 11:100 in
      shake 11+6 12
  plain #fff as white size 2400,1400
    flash 1+7
