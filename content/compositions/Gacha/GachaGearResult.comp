# What the throw has won comes out of the board.
cut 0+45

picture Widgets/Shapes/rays as burst at 852,250 scale 200 color #FFF6C8
  turn 0:0 45:40
  opacity 0:80 45:50
picture ray as ray_1 at 852,250 scale 36 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:0 45:90
picture ray as ray_2 at 852,250 scale 36 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:36 45:126
picture ray as ray_3 at 852,250 scale 36 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:72 45:162
picture ray as ray_4 at 852,250 scale 36 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:108 45:198
picture ray as ray_5 at 852,250 scale 36 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:144 45:234
picture ray as ray_6 at 852,250 scale 36 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:180 45:270
picture ray as ray_7 at 852,250 scale 36 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:216 45:306
picture ray as ray_8 at 852,250 scale 36 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:252 45:342
picture ray as ray_9 at 852,250 scale 36 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:288 45:378
picture ray as ray_10 at 852,250 scale 36 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:324 45:414
slot glow at 852,250
  scale 0:0 5:112 out 8:100 soft
slot thumb at 852,246
  scale 0:0 4:122 out 7:100 soft
slot plate at 854,505
  scale 7:0,100 10:112,100 out 13:100 soft
slot rows at 852,426
  show 9
slot fresh at 988,118
  scale 13:0 17:130 out 20:100 soft
plain #FFFFFF as flash at 568,320 size 1700,900
  opacity 0:70 4:0
plain #16121C as shade at 568,320 size 1700,900
  show 41
  opacity 41:0 45:100
