# Five stars, each under a large one that comes down on it.
size 600,140
cut 0+601
cut start 0+267
cut end 268+5

picture Widgets/Frames/star_48 as star_5 at 100,78 scale 175
  show 6+590
  scale 6:70 8:112 out 11:100 soft
  opacity 268:100 273:0
picture Widgets/Frames/star_48 as large_5 at 100,78 scale 420
  show 2+8
  scale 2:160 6:42 in 10:60 out
  opacity 2:60 5:100 7:100 10:0
picture Widgets/Frames/star_48 as star_4 at 200,70 scale 175
  show 10+590
  scale 10:70 12:112 out 15:100 soft
  opacity 268:100 273:0
picture Widgets/Frames/star_48 as large_4 at 200,70 scale 420
  show 6+8
  scale 6:160 10:42 in 14:60 out
  opacity 6:60 9:100 11:100 14:0
picture Widgets/Frames/star_48 as star_3 at 300,66 scale 175
  show 14+590
  scale 14:70 16:112 out 19:100 soft
  opacity 268:100 273:0
picture Widgets/Frames/star_48 as large_3 at 300,66 scale 420
  show 10+8
  scale 10:160 14:42 in 18:60 out
  opacity 10:60 13:100 15:100 18:0
picture Widgets/Frames/star_48 as star_2 at 400,70 scale 175
  show 18+590
  scale 18:70 20:112 out 23:100 soft
  opacity 268:100 273:0
picture Widgets/Frames/star_48 as large_2 at 400,70 scale 420
  show 14+8
  scale 14:160 18:42 in 22:60 out
  opacity 14:60 17:100 19:100 22:0
picture Widgets/Frames/star_48 as star_1 at 500,78 scale 175
  show 22+590
  scale 22:70 24:112 out 27:100 soft
  opacity 268:100 273:0
picture Widgets/Frames/star_48 as large_1 at 500,78 scale 420
  show 18+8
  scale 18:160 22:42 in 26:60 out
  opacity 18:60 21:100 23:100 26:0
plain #FFFFFF00 as rest size 2,2
