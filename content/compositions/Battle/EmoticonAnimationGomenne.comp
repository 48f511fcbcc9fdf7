# "Sorry": sinks, with a drop of sweat.
size 260,240
cut 40+106
group all scale 64
  opacity 138:100 146:0
  group ground
    picture Battle/emo_02_tip at -74,70
      pop 42+12
    picture Battle/emo_02_base as layer4_emo_02_base_png
      pop 40+12
  picture Battle/emo_img_sorry as layer3_emo_img_sorry_png scale 72
    pop 44+10
    move 58:0,0 76:0,16 soft 110:0,16 120:0,0 soft
    scale 58:100 76:104,88 soft 110:104,88 120:100 soft
  picture Battle/emo_img_ase as layer2_emo_img_ase_png at 92,-62 scale 90
    pop 56+8
    move 64:0,0 118:6,58 in
    opacity 104:100 118:0
