# 2 stars below the gear.
size 400,80
cut 0+601

picture Widgets/Frames/star_48 as star_2 at 169,40 scale 118
  show 1+44
  scale 1:280 5:88 in 7:106 out 9:100 soft
  opacity 1:0 2:100 38:100 45:0
picture Widgets/Frames/star_48 as star_1 at 231,40 scale 118
  show 4+41
  scale 4:280 8:88 in 10:106 out 12:100 soft
  opacity 4:0 5:100 38:100 45:0
