# "Nice!": jumps twice.
size 260,240
cut 40+106
group all scale 64
  opacity 138:100 146:0
  group ground
    picture Battle/emo_03_tip at -74,70
      pop 42+12
    picture Battle/emo_03_base as layer4_emo_03_base_png
      pop 40+12
      turn 40:-40 60:0 out 146:12
  group word
    move 58:0,0 64:0,-26 out 70:0,0 in 76:0,-16 out 82:0,0 in
    picture Battle/emo_03_img_nice01 as layer3_emo_03_img_nice01_png at -32,0 scale 60
      slam 44+10
    picture Battle/emo_03_img_nice02 as layer2_emo_03_img_nice02_png at 62,0 scale 60
      slam 50+10
