# Light behind the board and what it gives: a burst and ten rays.
cut 0+45

picture Widgets/Shapes/rays_large as burst scale 150 color #FFF6C8
  turn 0:0 45:40
  opacity 0:80 45:50
picture ray as ray_1 scale 130 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:0 45:90
picture ray as ray_2 scale 130 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:36 45:126
picture ray as ray_3 scale 130 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:72 45:162
picture ray as ray_4 scale 130 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:108 45:198
picture ray as ray_5 scale 130 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:144 45:234
picture ray as ray_6 scale 130 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:180 45:270
picture ray as ray_7 scale 130 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:216 45:306
picture ray as ray_8 scale 130 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:252 45:342
picture ray as ray_9 scale 130 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:288 45:378
picture ray as ray_10 scale 130 anchor bottom color #FFF6C8 opacity 30
  show 0+45
  turn 0:324 45:414
