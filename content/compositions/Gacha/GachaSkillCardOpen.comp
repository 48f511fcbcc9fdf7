# The cards go up from the row one by one, are looked at, and leave their stars there.
cut 0+623
cut init 0+0
cut open_1 23+48
cut open_1_special 23+9
cut loop_1 57+13 loop
cut close_1 72+10
cut open_2 83+48
cut open_2_special 83+9
cut loop_2 117+13 loop
cut close_2 132+10
cut open_3 143+46
cut open_3_special 143+9
cut loop_3 173+16 loop
cut close_3 192+10
cut open_4 203+44
cut open_4_special 203+9
cut loop_4 233+14 loop
cut close_4 252+10
cut open_5 263+40
cut open_5_special 262+9
cut loop_5 288+15 loop
cut close_5 311+11

picture rays_violet as ground at 568,320 scale 135
group opened_1 at 360,590
  show 23
  plain #0D0718 as box_1 size 72,90 opacity 85
  picture Widgets/Shapes/frame as edge_1 size 76,94 color #6A5B8E
    show 82
  picture Widgets/Shapes/frame as now_1 size 76,94 color #FFD21F
    show 23+59
slot stars_1 at 360,590
  show 72
group opened_2 at 464,590
  show 83
  plain #0D0718 as box_2 size 72,90 opacity 85
  picture Widgets/Shapes/frame as edge_2 size 76,94 color #6A5B8E
    show 142
  picture Widgets/Shapes/frame as now_2 size 76,94 color #FFD21F
    show 83+59
slot stars_2 at 464,590
  show 132
group opened_3 at 568,590
  show 143
  plain #0D0718 as box_3 size 72,90 opacity 85
  picture Widgets/Shapes/frame as edge_3 size 76,94 color #6A5B8E
    show 202
  picture Widgets/Shapes/frame as now_3 size 76,94 color #FFD21F
    show 143+59
slot stars_3 at 568,590
  show 192
group opened_4 at 672,590
  show 203
  plain #0D0718 as box_4 size 72,90 opacity 85
  picture Widgets/Shapes/frame as edge_4 size 76,94 color #6A5B8E
    show 262
  picture Widgets/Shapes/frame as now_4 size 76,94 color #FFD21F
    show 203+59
slot stars_4 at 672,590
  show 252
group opened_5 at 776,590
  show 262
  plain #0D0718 as box_5 size 72,90 opacity 85
  picture Widgets/Shapes/frame as edge_5 size 76,94 color #6A5B8E
    show 322
  picture Widgets/Shapes/frame as now_5 size 76,94 color #FFD21F
    show 262+60
slot stars_5 at 776,590
  show 311
picture back_super_plane as waiting_1 at 132,320 scale 130
  show 0+23
picture back_super_plane as waiting_2 at 464,590 scale 56
  show 0+83
  move 23:-114,-270 31:0,0 out
  scale 23:232 31:100 out
picture back_super_plane as waiting_3 at 568,590 scale 56
  show 0+143
  move 23:0,-270 31:0,0 out
  scale 23:232 31:100 out
picture back_super_plane as waiting_4 at 672,590 scale 56
  show 0+203
  move 23:114,-270 31:0,0 out
  scale 23:232 31:100 out
picture back_super_plane as waiting_5 at 776,590 scale 56
  show 0+262
  move 23:228,-270 31:0,0 out
  scale 23:232 31:100 out
plain #00000000 as rarity_1 size 2,2
  show 28+54
plain #00000000 as rarity_2 size 2,2
  show 88+54
plain #00000000 as rarity_3 size 2,2
  show 148+54
plain #00000000 as rarity_4 size 2,2
  show 208+54
plain #00000000 as rarity_5 size 2,2
  show 267+55
slot card_1 at 756,250 scale 210
  show 23+59
  move 23:-624,70 28:0,0 out 57:0,0 63:0,-4 soft 70:0,0 soft 72:0,0 82:-396,340 in
  scale 23:62 28:108 out 31:100 soft 72:100 82:10 in
slot card_2 at 756,250 scale 210
  show 83+59
  move 83:-292,340 88:0,0 out 117:0,0 123:0,-4 soft 130:0,0 soft 132:0,0 142:-292,340 in
  scale 83:27 88:108 out 91:100 soft 132:100 142:10 in
slot card_3 at 756,250 scale 210
  show 143+59
  move 143:-188,340 148:0,0 out 173:0,0 181:0,-4 soft 189:0,0 soft 192:0,0 202:-188,340 in
  scale 143:27 148:108 out 151:100 soft 192:100 202:10 in
slot card_4 at 756,250 scale 210
  show 203+59
  move 203:-84,340 208:0,0 out 233:0,0 240:0,-4 soft 247:0,0 soft 252:0,0 262:-84,340 in
  scale 203:27 208:108 out 211:100 soft 252:100 262:10 in
slot card_5 at 756,250 scale 210
  show 262+60
  move 262:20,340 267:0,0 out 288:0,0 295:0,-4 soft 303:0,0 soft 311:0,0 322:20,340 in
  scale 262:27 267:108 out 270:100 soft 311:100 322:10 in
plain #FFFFFF as flash at 568,320 size 1700,900
  opacity 0:0 23:55 27:0
