# 5 stars below the card: they drop in from the left, and fade when it goes.
cut 0+601
cut start 0+37
cut end 37+13

picture Widgets/Frames/star_48 as star_5 at 604,462 scale 150
  show 2+46
  scale 2:300 6:86 in 8:106 out 10:100 soft
  opacity 2:0 4:100 37:100 47:0
picture Widgets/Frames/star_48 as star_4 at 680,462 scale 150
  show 6+42
  scale 6:300 10:86 in 12:106 out 14:100 soft
  opacity 6:0 8:100 37:100 47:0
picture Widgets/Frames/star_48 as star_3 at 756,462 scale 150
  show 10+38
  scale 10:300 14:86 in 16:106 out 18:100 soft
  opacity 10:0 12:100 37:100 47:0
picture Widgets/Frames/star_48 as star_2 at 832,462 scale 150
  show 14+34
  scale 14:300 18:86 in 20:106 out 22:100 soft
  opacity 14:0 16:100 37:100 47:0
picture Widgets/Frames/star_48 as star_1 at 908,462 scale 150
  show 18+30
  scale 18:300 22:86 in 24:106 out 26:100 soft
  opacity 18:0 20:100 37:100 47:0
