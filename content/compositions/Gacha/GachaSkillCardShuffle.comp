# Fifteen backs shoot out of the pack and are sucked into one deck.
cut 0+110

plain #16121C as shade at 568,320 size 1700,900
  opacity 0:60 3:0
picture back_super_plane as card_1 at 568,430 scale 130
  show 0
  move 0:0,0 9:-98,-100 out 15:-98,-100 23:0,-110 in
  scale 0:10 9:32 out 15:32 23:100 in
  turn 0:0 9:-30 out 15:-30 23:0 in
picture back_super_plane as card_2 at 568,430 scale 130
  show 1
  move 1:0,0 10:100,-108 out 15:100,-108 23:0,-110 in
  scale 1:10 10:32 out 15:32 23:100 in
  turn 1:0 10:24 out 15:24 23:0 in
picture back_super_plane as card_3 at 568,430 scale 130
  show 2
  move 2:0,0 11:-2,-168 out 15:-2,-168 23:0,-110 in
  scale 2:10 11:35 out 15:35 23:100 in
  turn 2:0 11:6 out 15:6 23:0 in
picture back_super_plane as card_4 at 568,430 scale 130
  show 3
  move 3:0,0 12:-176,-180 out 15:-176,-180 23:0,-110 in
  scale 3:10 12:43 out 15:43 23:100 in
  turn 3:0 12:-48 out 15:-48 23:0 in
picture back_super_plane as card_5 at 568,430 scale 130
  show 4
  move 4:0,0 13:180,-194 out 15:180,-194 23:0,-110 in
  scale 4:10 13:45 out 15:45 23:100 in
  turn 4:0 13:40 out 15:40 23:0 in
picture back_super_plane as card_6 at 568,430 scale 130
  show 5
  move 5:0,0 14:-68,-266 out 15:-68,-266 23:0,-110 in
  scale 5:10 14:52 out 15:52 23:100 in
  turn 5:0 14:-14 out 15:-14 23:0 in
picture back_super_plane as card_7 at 568,430 scale 130
  show 6
  move 6:0,0 15:78,-280 out 15:78,-280 23:0,-110 in
  scale 6:10 15:54 out 15:54 23:100 in
  turn 6:0 15:18 out 15:18 23:0 in
picture back_super_plane as card_8 at 568,430 scale 130
  show 7
  move 7:0,0 15:-306,-100 out 15:-306,-100 23:0,-110 in
  scale 7:10 15:65 out 15:65 23:100 in
  turn 7:0 15:-72 out 15:-72 23:0 in
picture back_super_plane as card_9 at 568,430 scale 130
  show 8
  move 8:0,0 15:312,-100 out 15:312,-100 23:0,-110 in
  scale 8:10 15:66 out 15:66 23:100 in
  turn 8:0 15:66 out 15:66 23:0 in
picture back_super_plane as card_10 at 568,430 scale 130
  show 9
  move 9:0,0 15:-238,-318 out 15:-238,-318 23:0,-110 in
  scale 9:10 15:78 out 15:78 23:100 in
  turn 9:0 15:-36 out 15:-36 23:0 in
picture back_super_plane as card_11 at 568,430 scale 130
  show 10
  move 10:0,0 15:244,-326 out 15:244,-326 23:0,-110 in
  scale 10:10 15:82 out 15:82 23:100 in
  turn 10:0 15:32 out 15:32 23:0 in
picture back_super_plane as card_12 at 568,430 scale 130
  show 11
  move 11:0,0 15:-450,-234 out 15:-450,-234 23:0,-110 in
  scale 11:10 15:128 out 15:128 23:100 in
  turn 11:0 15:-24 out 15:-24 23:0 in
picture back_super_plane as card_13 at 568,430 scale 130
  show 12
  move 12:0,0 15:448,-242 out 15:448,-242 23:0,-110 in
  scale 12:10 15:134 out 15:134 23:100 in
  turn 12:0 15:22 out 15:22 23:0 in
picture back_super_plane as card_14 at 568,430 scale 130
  show 13
  move 13:0,0 15:-356,110 out 15:-356,110 23:0,-110 in
  scale 13:10 15:115 out 15:115 23:100 in
  turn 13:0 15:-112 out 15:-112 23:0 in
picture back_super_plane as card_15 at 568,430 scale 130
  show 14
  move 14:0,0 15:-2,-400 out 15:-2,-400 23:0,-110 in
  scale 14:10 15:100 out 15:100 23:100 in
  turn 14:0 15:4 out 15:4 23:0 in
