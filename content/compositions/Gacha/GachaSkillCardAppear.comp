# The deck is dealt out, four frames apart; every card lights its place when it lands.
cut 0+110

picture Widgets/Shapes/burst as light_1 at 132,320 scale 150 color #FFF6C8
  flash 6+8
picture Widgets/Shapes/burst as light_2 at 350,320 scale 150 color #FFF6C8
  flash 10+8
picture Widgets/Shapes/burst as light_3 at 568,320 scale 150 color #FFF6C8
  flash 14+8
picture Widgets/Shapes/burst as light_4 at 786,320 scale 150 color #FFF6C8
  flash 18+8
picture Widgets/Shapes/burst as light_5 at 1004,320 scale 150 color #FFF6C8
  flash 22+8
picture back_super_plane as card_5 at 568,320 scale 130
  move 16:0,0 22:436,0 out
  scale 16:100 19:112 out 22:100 in 24:96,104 26:100
  turn 16:0 22:360 out
picture back_super_plane as card_4 at 568,320 scale 130
  move 12:0,0 18:218,0 out
  scale 12:100 15:112 out 18:100 in 20:96,104 22:100
  turn 12:0 18:360 out
picture back_super_plane as card_3 at 568,320 scale 130
  move 8:0,0 14:0,0 out
  scale 8:100 11:112 out 14:100 in 16:96,104 18:100
  turn 8:0 14:360 out
picture back_super_plane as card_2 at 568,320 scale 130
  move 4:0,0 10:-218,0 out
  scale 4:100 7:112 out 10:100 in 12:96,104 14:100
  turn 4:0 10:360 out
picture back_super_plane as card_1 at 568,320 scale 130
  move 0:0,0 6:-436,0 out
  scale 0:100 3:112 out 6:100 in 8:96,104 10:100
  turn 0:0 6:360 out
