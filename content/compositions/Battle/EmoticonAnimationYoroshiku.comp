# "Glad to fight with you": the word bows. It has gone before the first turn begins.
size 260,240
cut 40+76
group all scale 64
  opacity 108:100 116:0
  group ground
    picture Battle/emo_03_tip at -74,70
      pop 42+12
    picture Battle/emo_03_base as layer4_emo_03_base_png
      pop 40+12
      pulse 52+30 4
  picture Battle/emo_04_img_yoro01 as layer3_emo_04_img_yoro01_png at -18,28 scale 60 anchor bottom
    pop 44+10
    turn 60:0 68:14 out 78:14 86:0 soft
  picture Battle/emo_04_img_yoro02 as layer3_emo_04_img_yoro02_png at 78,12 scale 60
    slam 52+10
