# The title. Five leaders come down their panels, a blow cuts the word in two, flames rise; then it waits for a tap.
cut 0+317 -> loop
cut loop 317+60 loop
cut tap 540+1260

plain #16121C as ground size 2400,1400

# The panels come from above and below in turn, along their own slant.
group backdrop at 568,320
  picture App/Title/panel_1 as panel1 at -515.5,0
    move 128:213,-852 138:0,0 out
  picture App/Title/panel_2 as panel2 at -249.5,0
    move 134:-213,852 144:0,0 out
  picture App/Title/panel_3 as panel3 at -14.5,0
    move 152:213,-852 162:0,0 out
  picture App/Title/panel_4 as panel4 at 220.5,0
    move 140:-213,852 150:0,0 out
  picture App/Title/panel_5 as panel5 at 501,0
    move 146:213,-852 156:0,0 out
  picture App/Title/confetti as confetti at 0,-190
    show 150
    move 150:0,-60 317:0,0
picture App/Title/leader_1 as leader1 anchor bottom at 112,534
  scale 317:100,100 347:100,101.6 377:100,100 soft
  move 136:-60,240 146:0,0 back
  opacity 136:0 137:100
picture App/Title/leader_2 as leader2 anchor bottom at 326,534
  scale 317:100,100 347:100,101.3 377:100,100 soft
  move 142:-60,240 152:0,0 back
  opacity 142:0 143:100
picture App/Title/leader_4 as leader4 anchor bottom at 800,534
  scale 317:100,100 347:100,101.5 377:100,100 soft
  move 148:-60,240 158:0,0 back
  opacity 148:0 149:100
picture App/Title/leader_5 as leader5 anchor bottom at 1012,534
  scale 317:100,100 347:100,101.4 377:100,100 soft
  move 154:60,240 164:0,0 back
  opacity 154:0 155:100
picture App/Title/leader_3 as leader3 anchor 0.5,0.28 at 562,138
  scale 317:100,100 347:100.6,101.4 377:100,100 soft
  slam 168

# Darkness, flames and roofs go on to both sides, for windows wider than the design.
picture App/Title/darkness as darknessLeft anchor top at -568,414
  move 126:0,240 138:0,0 out
picture App/Title/darkness as darknessRight anchor top at 1704,414
  move 126:0,240 138:0,0 out
picture App/Title/darkness as darkness anchor top at 568,414
  move 126:0,240 138:0,0 out
# Black fires: four rise behind the coloured ones, four burn on the roofs.
slot fireBack1 at 52,560 scale 62
  show 200
slot fireBack2 at 372,572 scale 56
  show 204
slot fireBack3 at 760,572 scale 56
  show 202
slot fireBack4 at 1082,560 scale 62
  show 206
film App/Title/flames_1..6 as flamesLeft every 3 anchor bottom at -568,640
  move 193:0,300 212:0,0 back
film App/Title/flames_1..6 as flamesRight every 3 anchor bottom at 1704,640
  move 193:0,300 212:0,0 back
film App/Title/flames_1..6 as flames every 3 anchor bottom at 568,640
  move 193:0,300 212:0,0 back
picture App/Title/skyline as skylineLeft anchor bottom at -568,640
  move 185:0,200 205:0,0 out
picture App/Title/skyline as skylineRight anchor bottom at 1704,640
  move 185:0,200 205:0,0 out
picture App/Title/skyline as skyline anchor bottom at 568,640
  move 185:0,200 205:0,0 out

slot fireFront1 at 100,574 scale 26
  show 208
slot fireFront2 at 262,578 scale 22
  show 212
slot fireFront3 at 872,582 scale 22
  show 210
slot fireFront4 at 1000,566 scale 26
  show 214

group logo at 568,392
  shake 200+12 16
  picture App/Title/logo_ground as logoGround
    slam 193
  picture App/Title/logo_slash as logoSlash
    show 208
    scale 208:0,100 213:100,100 out
  picture App/Title/logo_top as logoTop
    show 198
    move 198:-900,60 204:0,0 out
  picture App/Title/logo_bottom as logoBottom
    show 198
    move 198:900,-60 204:0,0 out
picture App/Title/subtitle as subtitle at 564,522
  sweep 222 left
picture App/Title/tap as caption at 560,592
  show 317+223
  opacity 317:100 347:25 377:100 soft
slot version at 24,616
  opacity 236:0 246:100
slot gpgs at 1018,596
  show 240
  opacity 240:0 250:100
slot menu at 1044,46
  show 240
  move 240:300,0 250:0,0 back
slot op01
  show 0+130
plain #FFFBEF as white size 2400,1400
  flash 168+5
  flash 204+9
  flash 540+9
