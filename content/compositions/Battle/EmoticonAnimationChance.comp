# "Chance!": flashes up.
size 260,240
cut 40+106
group all scale 64
  opacity 138:100 146:0
  picture Battle/thum_eff as shine scale 130
    pop 46+8
    spin 0+120 360
  picture Battle/emo_01_base as layer3_emo_01_base_png
    pop 40+12
  picture Battle/emo_01_img_chance01 as layer1_emo_01_img_chance01_png at -14,0 scale 64
    slam 45+10
    pulse 60+20 7
  picture Battle/emo_01_img_chance03 as layer2_emo_01_img_chance03_png at 98,-6 scale 64
    slam 51+10
    shake 58+70 4
