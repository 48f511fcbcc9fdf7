# "Chain!": a label on fire. The fire itself comes with the game.
size 320,200
cut 40+107
group all scale 64
  opacity 139:100 147:0
  slot layer3_fire at 0,20
    scale 46:0 54:100 out
    show 46+101
  picture Battle/emo_cb_lbase as layer4_emo_cb_lbase_png
    sweep 40+8 right
  picture Battle/emo_cb_label as layer2_emo_cb_label_png
    slam 46+10
    shake 58+80 3
