# A whole side strikes at once: three faces, one after the other, and the word.
cut end 49+1
cut start 0+34

plain #16121C as black size 2400,1400
  opacity 0:0 5:70 30:70 34:0
picture Battle/CB_base as base at 568,320 scale 140,190 turn -4
  scale 3:100,0 6:100,100 out 26:100,100 30:100,0 in
  show 3+27
picture Battle/eff_boss_kire_line01 as lines1 at 568,230 scale 160,100
  show 5+20
  move 5:1200,0 25:-1200,0
picture Battle/eff_boss_kire_line02 as lines2 at 568,430 scale 160,100
  show 7+20
  move 7:1300,0 27:-1300,0
group left at 250,320
  show 5+20
  move 5:-500,0 8:0,0 out 25:24,0
  slot characterImageBlue
  picture Battle/eff_sp00 as layer19_override scale 210,300
    opacity 4:0 5:100 8:0
group right at 886,320
  show 7+18
  move 7:500,0 10:0,0 out 25:-24,0
  slot characterImageRed
  picture Battle/eff_sp00 as layer16_override scale 210,300
    opacity 6:0 7:100 10:0
group middle at 568,320
  show 9+16
  scale 9:160 12:100 out 25:106
  slot characterImageYellow
  picture Battle/eff_sp00 as layer13_override scale 210,300
    opacity 8:0 9:100 12:0
picture Battle/CB_text as layer4_CB_text_png at 568,470 scale 116 turn -4
  slam 11+8
  opacity 27:100 28:0
plain #fff as white size 2400,1400
  opacity 0:0 13:0 13:80 17:0 26:0 27:100 32:0
