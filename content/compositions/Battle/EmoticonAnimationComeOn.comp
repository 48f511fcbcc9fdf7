# "Come on!": beckons.
size 260,240
cut 40+106
group all scale 64
  opacity 138:100 146:0
  picture Battle/emo_01_base as layer3_emo_01_base_png
    pop 40+12
  picture Battle/emo_01_img_comeon as layer2_emo_01_img_comeon_png scale 76 anchor 0.1,0.5 at -102,0
    sweep 44+9 left
    turn 58:0 64:-12 out 70:0 in 76:-12 out 82:0 in 88:-12 out 94:0 in
