# The pack lands on the table, is torn, and gives its cards away. The backs are compositions of their own, started by the steps.
cut 40+384
cut without_open 40+177
cut before_change 30+80
cut change 111+94
cut without_change 204+1
cut open 206+1
cut end 526+3
sound 40 se_gacha_skill_fall
sound 60 se_gacha_skill_shuflle
sound 70 se_gacha_skill_deal
sound 120 se_gacha_skill_change
sound 130 se_gacha_skill_leave
sound 140 se_gacha_skill_leave
sound 150 se_gacha_skill_leave
sound 200 se_gacha_skill_leave
sound 204 se_gacha_skill_leave
sound 208 se_gacha_skill_leave

plain #00000000 as step_shuffle size 2,2
  show 46+24
plain #00000000 as step_appear size 2,2
  show 70+45
plain #00000000 as step_change size 2,2
  show 114+91

group stage at 568,320
  scale 40:100 45:118 in 46:118 60:100 out
  slot backdrop
  plain #0D0718 as night size 1700,900 opacity 78
  picture cone at 0,-20
    opacity 0:100 66:100 76:45 92:45 110:100
  picture table at 0,277
  group packed at 0,16
    show 0+40
    move 31:0,0 33:0,-40 out 34:0,8 in 36:0,0 out
    shake 34+4 8
    picture Widgets/Shapes/circle as floor at 8,242 scale 236,34 color #16121C
      opacity 0:70
    picture pack scale 128 turn -4
      scale 31:100,100 33:96,106 34:108,92 37:100,100 out
    picture glint at 138,-178
      flash 34+6
  picture splash_1 as dust at 0,260 scale 110,40
    show 34+6
    scale 34:70 40:120 out
  picture Gacha/Words/land as land at -332,-20 turn -10
    slam 34+5
    show 34+6

group tear at 568,320
  show 40+6
  plain #F57A18 as fire size 1700,900
  picture Widgets/Shapes/rays_large as rays scale 150 color #FFB11F
    turn 40:0 46:10
  picture burst as light at 0,-110 scale 130
    scale 40:30 44:100 out
  picture pack_open at 0,166 scale 150 turn -3
  picture pack_strip at -268,10 scale 150 turn -34
    move 40:268,-150 42:0,0 out 46:-200,-60
    turn 40:31 42:0
  picture Gacha/Words/tear as word at 364,100 turn -9
    slam 41+4

group rain at 568,320
  show 46+24
  picture rays_violet scale 135
  picture burst as glow at 0,110 scale 120
    scale 46:60 50:100 out 58:100 64:0 in
  picture pack_open as left at 0,240 scale 92
    move 60:0,0 66:0,300 in

plain #FFFFFF as flash at 568,320 size 1700,900
  show 42+1 46+1
