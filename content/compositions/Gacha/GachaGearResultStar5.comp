# 5 stars below the gear.
size 400,80
cut 0+601

picture Widgets/Frames/star_48 as star_5 at 76,40 scale 118
  show 1+44
  scale 1:280 5:88 in 7:106 out 9:100 soft
  opacity 1:0 2:100 38:100 45:0
picture Widgets/Frames/star_48 as star_4 at 138,40 scale 118
  show 4+41
  scale 4:280 8:88 in 10:106 out 12:100 soft
  opacity 4:0 5:100 38:100 45:0
picture Widgets/Frames/star_48 as star_3 at 200,40 scale 118
  show 7+38
  scale 7:280 11:88 in 13:106 out 15:100 soft
  opacity 7:0 8:100 38:100 45:0
picture Widgets/Frames/star_48 as star_2 at 262,40 scale 118
  show 10+35
  scale 10:280 14:88 in 16:106 out 18:100 soft
  opacity 10:0 11:100 38:100 45:0
picture Widgets/Frames/star_48 as star_1 at 324,40 scale 118
  show 13+32
  scale 13:280 17:88 in 19:106 out 21:100 soft
  opacity 13:0 14:100 38:100 45:0
