# 1 star below the gear.
size 400,80
cut 0+601

picture Widgets/Frames/star_48 as star_1 at 200,40 scale 118
  show 1+44
  scale 1:280 5:88 in 7:106 out 9:100 soft
  opacity 1:0 2:100 38:100 45:0
