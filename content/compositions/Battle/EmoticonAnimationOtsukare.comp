# "Good work": two lines that lean on each other.
size 260,240
cut 40+106
group all scale 64
  opacity 138:100 146:0
  group ground
    picture Battle/emo_03_tip at -74,70
      pop 42+12
    picture Battle/emo_03_base as layer4_emo_03_base_png
      pop 40+12
  picture Battle/emo_04_img_otu01 as layer2_emo_04_img_otu01_png at -8,-32 scale 70
    sweep 44+9 left
    turn 60:0 90:-4 soft 120:0 soft
  picture Battle/emo_04_img_otu02 as layer3_emo_04_img_otu02_png at 14,32 scale 70
    sweep 49+9 right
    turn 60:0 90:4 soft 120:0 soft
