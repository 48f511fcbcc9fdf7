# The row rises and trembles; after a word about it better backs lie there.
cut 0+65
cut cut_in 17+30
cut before_change 0+16
cut after_change 48+17
sound 128 se_gacha_skill_leave
sound 138 se_gacha_skill_leave
sound 148 se_gacha_skill_leave

plain #0D0718 as shade at 568,320 size 1700,900
  opacity 0:0 8:55 48:55 64:0
play GachaSkillChangeCutIn as words at 568,320
  show 17+30
picture back_super_plane as before_1 at 132,320 scale 130
  show 0+17
  move 0:0,0 1:1.2,-7 2:-1.5,-13 3:1.8,-20 4:-2.0,-27 5:2.2,-33 6:-2.5,-40 7:2.8,-40 8:-3.0,-40 9:3.2,-40 10:-3.5,-40 11:3.8,-40 12:-4.0,-40 13:4.2,-40 14:-4.5,-40 15:4.8,-40
picture back_super_plane as after_1 at 132,320 scale 130
  show 48
  move 48:0,-40 56:0,0 in
  scale 48:60 54:100 back
picture back_super_plane as before_2 at 350,320 scale 130
  show 0+17
  move 0:0,0 1:1.2,-7 2:-1.5,-13 3:1.8,-20 4:-2.0,-27 5:2.2,-33 6:-2.5,-40 7:2.8,-40 8:-3.0,-40 9:3.2,-40 10:-3.5,-40 11:3.8,-40 12:-4.0,-40 13:4.2,-40 14:-4.5,-40 15:4.8,-40
picture back_super_plane as after_2 at 350,320 scale 130
  show 48
  move 48:0,-40 56:0,0 in
  scale 48:60 55:100 back
picture back_super_plane as before_3 at 568,320 scale 130
  show 0+17
  move 0:0,0 1:1.2,-7 2:-1.5,-13 3:1.8,-20 4:-2.0,-27 5:2.2,-33 6:-2.5,-40 7:2.8,-40 8:-3.0,-40 9:3.2,-40 10:-3.5,-40 11:3.8,-40 12:-4.0,-40 13:4.2,-40 14:-4.5,-40 15:4.8,-40
picture back_super_plane as after_3 at 568,320 scale 130
  show 48
  move 48:0,-40 56:0,0 in
  scale 48:60 56:100 back
picture back_super_plane as before_4 at 786,320 scale 130
  show 0+17
  move 0:0,0 1:1.2,-7 2:-1.5,-13 3:1.8,-20 4:-2.0,-27 5:2.2,-33 6:-2.5,-40 7:2.8,-40 8:-3.0,-40 9:3.2,-40 10:-3.5,-40 11:3.8,-40 12:-4.0,-40 13:4.2,-40 14:-4.5,-40 15:4.8,-40
picture back_super_plane as after_4 at 786,320 scale 130
  show 48
  move 48:0,-40 56:0,0 in
  scale 48:60 57:100 back
picture back_super_plane as before_5 at 1004,320 scale 130
  show 0+17
  move 0:0,0 1:1.2,-7 2:-1.5,-13 3:1.8,-20 4:-2.0,-27 5:2.2,-33 6:-2.5,-40 7:2.8,-40 8:-3.0,-40 9:3.2,-40 10:-3.5,-40 11:3.8,-40 12:-4.0,-40 13:4.2,-40 14:-4.5,-40 15:4.8,-40
picture back_super_plane as after_5 at 1004,320 scale 130
  show 48
  move 48:0,-40 56:0,0 in
  scale 48:60 58:100 back
plain #FFFFFF as flash at 568,320 size 1700,900
  show 48+2
