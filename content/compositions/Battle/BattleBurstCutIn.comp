# A whole side strikes at once: three faces, one after the other, and the word.
cut end 49+1
cut start 0+34

plain #16121C as black size 2400,1400
  opacity 0:0 5:78 30:70 34:0 49:0
picture Battle/eff_boss_kire_line01 as lines1 at 568,150 scale 160,100 turn -4
  show 5+20
  move 5:1200,0 25:-1200,0
picture Battle/eff_boss_kire_line02 as lines2 at 568,560 scale 160,100 turn -4
  show 7+20
  move 7:1300,0 27:-1300,0
slot panelRed at 205,321
  show 5+20
  move 5:170,-680 7:-5,20 8:0,0
  picture Battle/Moments/panel_red_mask as layer19_override scale 200
    opacity 4:0 5:100 8:0
slot panelBlue at 888,321
  show 7+18
  move 7:-170,680 9:5,-20 10:0,0
  picture Battle/Moments/panel_blue_mask as layer16_override scale 200
    opacity 6:0 7:100 10:0
slot panelYellow at 545,320
  show 9+16
  move 9:180,-720 11:-5,20 12:0,0
  picture Battle/Moments/panel_yellow_mask as layer13_override scale 200
    opacity 8:0 9:100 12:0
picture Battle/Moments/burst_band as base at 568,505
  show 9+19
  scale 9:100,0 12:100,106 out 14:100,100 25:100,100 28:100,0 in
picture Battle/Moments/burst_text as layer4_CB_text_png at 570,508 turn -3
  show 11+17
  scale 11:180 14:100 in
  shake 14+4 8
  opacity 27:100 28:0
picture Battle/boss_eff01 as streak scale 240
  show 28+2
plain #fff as white size 2400,1400
  opacity 0:0 13:0 13:70 16:0 24:0 25:90 32:0 49:0
