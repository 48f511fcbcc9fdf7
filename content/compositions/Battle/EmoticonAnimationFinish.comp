# "All done!": an ally has nothing left to do in this turn.
size 260,240
cut 40+106
group all
  # It tells something small, and soon leaves the view to the fight.
  scale 40:64 70:64 78:44 soft
  opacity 92:100 100:0
  shake 50+10 9
  picture Battle/emo_01_base as layer3_emo_01_base_png
    pop 40+12
    scale 50:100 53:118 out 60:100 soft
  picture Battle/emo_01_img_finish as layer2_emo_01_img_finish_png scale 66 turn -6
    slam 46+10
