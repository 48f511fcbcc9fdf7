# Rays in all colours turn behind a card of five stars.
size 600,600
cut 0+1800

picture ray as ray_1 at 300,300 scale 90 anchor bottom color #FF5A9E opacity 70
  show 3+1797
  turn 3:0 1800:479
picture ray as ray_2 at 300,300 scale 90 anchor bottom color #FFD84A opacity 70
  show 3+1797
  turn 3:36 1800:515
picture ray as ray_3 at 300,300 scale 90 anchor bottom color #6CF0B0 opacity 70
  show 3+1797
  turn 3:72 1800:551
picture ray as ray_4 at 300,300 scale 90 anchor bottom color #4CC3FF opacity 70
  show 3+1797
  turn 3:108 1800:587
picture ray as ray_5 at 300,300 scale 90 anchor bottom color #B86BFF opacity 70
  show 3+1797
  turn 3:144 1800:623
picture ray as ray_6 at 300,300 scale 90 anchor bottom color #FF5A9E opacity 70
  show 3+1797
  turn 3:180 1800:659
picture ray as ray_7 at 300,300 scale 90 anchor bottom color #FFD84A opacity 70
  show 3+1797
  turn 3:216 1800:695
picture ray as ray_8 at 300,300 scale 90 anchor bottom color #6CF0B0 opacity 70
  show 3+1797
  turn 3:252 1800:731
picture ray as ray_9 at 300,300 scale 90 anchor bottom color #4CC3FF opacity 70
  show 3+1797
  turn 3:288 1800:767
picture ray as ray_10 at 300,300 scale 90 anchor bottom color #B86BFF opacity 70
  show 3+1797
  turn 3:324 1800:803
