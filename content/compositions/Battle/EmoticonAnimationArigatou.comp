# "Thank you": with hearts.
size 260,240
cut 40+106
group all scale 64
  opacity 138:100 146:0
  group ground
    picture Battle/emo_03_tip at -74,70
      pop 42+12
    picture Battle/emo_03_base as layer4_emo_03_base_png
      pop 40+12
  picture Battle/Particles/heart as heart1 at -74,-40 scale 90 color #FF6FA0
    pop 56+8
    move 56:0,0 110:-10,-54 out
    opacity 92:100 110:0
  picture Battle/Particles/heart as heart2 at 70,-50 scale 120 color #E71858
    pop 62+8
    move 62:0,0 118:12,-50 out
    opacity 98:100 118:0
  picture Battle/emo_img_tanks01 as layer2_emo_img_tanks01_png at -12,8 scale 58
    pop 44+10
    pulse 60+30 5
  picture Battle/emo_img_tanks02 as layer3_emo_img_tanks02_png at 106,0 scale 58
    slam 51+10
