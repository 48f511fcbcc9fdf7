# "Uh-oh": three letters that cannot stand still.
size 260,240
cut 40+106
group all scale 64
  opacity 138:100 146:0
  picture Battle/emo_02_base as layer5_emo_02_base_png
    pop 40+12
    shake 52+90 3
  picture Battle/emo_img_yabai01 as layer4_emo_img_yabai01_png at -84,4 scale 76
    slam 44+9
    shake 58+80 6
  picture Battle/emo_img_yabai02 as layer3_emo_img_yabai02_png at -18,-6 scale 76
    slam 48+9
    shake 58+80 7
  picture Battle/emo_img_yabai03 as layer2_emo_img_yabai03_png at 68,6 scale 76
    slam 52+9
    shake 62+76 6
