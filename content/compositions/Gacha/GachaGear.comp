# The yard at night: the title, the pull, the throw, and the board with the dart in it.
cut 0+479
cut first 0+1
cut opening 0+150
cut pull 151+10
cut release 252+10
cut throwing 292+90
cut get 383+1
cut result 431+48
sound 40 se_gacha_gear_title
sound 75 se_gacha_gear_darts
sound 90 se_gacha_gear_play
sound 294 se_gacha_gear_arrow
sound 384 se_gacha_skill_list

plain #00000000 as step_pull size 2,2
  show 151+10
plain #00000000 as step_release size 2,2
  show 252+10
plain #00000000 as step_cutin size 2,2
  show 297+52

slot backdrop at 568,320
plain #1A0B33 as night at 568,320 size 1700,900 opacity 70
  opacity 0:100 349:100 350:125
group yard at 568,320
  show 0+296
  picture floor at 0,206 scale 125,100
  picture cloth at 0,-98
  picture Widgets/Shapes/circle as lamp_1 at -450,-276 scale 14 color #FFD21F
    show 2
  picture Widgets/Shapes/circle as lamp_2 at -350,-276 scale 14 color #FFD21F
    show 5
  picture Widgets/Shapes/circle as lamp_3 at -250,-276 scale 14 color #FFD21F
    show 8
  picture Widgets/Shapes/circle as lamp_4 at -150,-276 scale 14 color #FFD21F
    show 11
  picture Widgets/Shapes/circle as lamp_5 at -50,-276 scale 14 color #FFD21F
    show 14
  picture Widgets/Shapes/circle as lamp_6 at 50,-276 scale 14 color #FFD21F
    show 17
  picture Widgets/Shapes/circle as lamp_7 at 150,-276 scale 14 color #FFD21F
    show 20
  picture Widgets/Shapes/circle as lamp_8 at 250,-276 scale 14 color #FFD21F
    show 23
  picture Widgets/Shapes/circle as lamp_9 at 350,-276 scale 14 color #FFD21F
    show 26
  picture Widgets/Shapes/circle as lamp_10 at 450,-276 scale 14 color #FFD21F
    show 29

picture rays_throw as sky at 568,320 scale 135
  show 296+54
  move 296:0,0 350:-60,0
picture Widgets/Shapes/rays_large as glory at 852,250 scale 160 color #F5A81C
  show 352
  opacity 352:0 358:45
  turn 352:0 479:20
slot shine at 852,250
  show 383+1

group target at 568,218 scale 46
  show 96
  turn 96:-70 116:22 out 132:-8 soft 150:0 soft
  move 292:0,0 294:0,0 330:310,64 in 339:318,64 350:318,64 354:318,64 370:-240,108 rush
  scale 292:100 294:100 330:213 in 339:217 350:222 354:222 370:174 rush
  shake 350+8 22
  slot idle
    show 0+294
  picture board
    show 294
    turn 294:0 330:330 in 350:360 out
  slot lights
  slot stuck
    show 350
  slot thunder
  slot hit

group curtains at 568,320
  show 0+296
  picture curtain as left at -278,-98
    scale 0:330,100 100:330,100 125:100,100 rush
    move 0:110,0 100:110,0 125:0,0 rush
  picture curtain as right at 278,-98 scale -100,100
    scale 0:330,100 100:330,100 125:100,100 rush
    move 0:-110,0 100:-110,0 125:0,0 rush
  picture awning at 0,-300 scale 130
  picture cat at 0,10 scale 230
    sweep 40+12 top
    leave 100+10 bottom
    show 40+70
  picture Gacha/Words/title as title at 0,-110 turn -4 scale 130
    slam 75+8
    show 75+50
    leave 116+9
  picture Gacha/Words/play as play at 0,150 scale 90
    slam 90+8
    show 90+35
    leave 118+7

slot dart_hand at 568,428 scale 76 turn -90
  show 128+166
  move 128:0,300 140:0,0 back 151:0,0 153:2,0 155:-2,0 157:2,0 159:-1,0 161:0,0 252:0,0 256:0,46 out
slot dart_flying at 806,262 scale 172 turn -17
  show 294+56
  move 294:-238,146 318:0,0 out 330:20,-4 339:24,-6 350:90,10 in
  scale 294:44 318:100 out 339:104 350:40 in
  turn 294:-73 318:0 out 350:4
picture splash_2 as wind at 806,262 scale 180
  show 300+50
  turn 300:0 350:-12
  opacity 300:0 306:60
picture Gacha/Words/fly as fly at 250,158 turn -15
  slam 300+6
  show 300+30
plain #16121C as hold at 568,320 size 1700,900
  show 330+10
  opacity 330:0 333:35
plain #FFFFFF as flash at 568,320 size 1700,900
  show 294+1 350+2
