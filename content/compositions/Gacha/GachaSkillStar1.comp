# 1 star below the card: they drop in from the left, and fade when it goes.
cut 0+601
cut start 0+37
cut end 37+13

picture Widgets/Frames/star_48 as star_1 at 756,462 scale 150
  show 2+46
  scale 2:300 6:86 in 8:106 out 10:100 soft
  opacity 2:0 4:100 37:100 47:0
