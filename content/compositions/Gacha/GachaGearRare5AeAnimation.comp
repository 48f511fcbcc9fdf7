# Five stars: the dark beats twice, rays gather, and then it is there.
cut 0+220
sound 30 se_arena_star
sound 150 se_limit_break_star_off
sound 150 jingle_gacha_gear_high_rarity

plain #0D0718 as dark at 568,320 size 1700,900
picture ring_5 as heart at 568,262
  show 0+30
  scale 0:60 8:60 10:110 out 16:70 soft 20:70 22:130 out 30:60 soft
picture rays_rainbow as sky at 568,320 scale 135
  show 150
  turn 150:0 220:6
picture ray as ray_1 at 568,262 scale 90 anchor bottom color #FF5A9E opacity 80
  show 30+120
  turn 30:0 150:160
picture ray as ray_2 at 568,262 scale 90 anchor bottom color #FFD84A opacity 80
  show 30+120
  turn 30:36 150:196
picture ray as ray_3 at 568,262 scale 90 anchor bottom color #6CF0B0 opacity 80
  show 30+120
  turn 30:72 150:232
picture ray as ray_4 at 568,262 scale 90 anchor bottom color #4CC3FF opacity 80
  show 30+120
  turn 30:108 150:268
picture ray as ray_5 at 568,262 scale 90 anchor bottom color #B86BFF opacity 80
  show 30+120
  turn 30:144 150:304
picture ray as ray_6 at 568,262 scale 90 anchor bottom color #FF5A9E opacity 80
  show 30+120
  turn 30:180 150:340
picture ray as ray_7 at 568,262 scale 90 anchor bottom color #FFD84A opacity 80
  show 30+120
  turn 30:216 150:376
picture ray as ray_8 at 568,262 scale 90 anchor bottom color #6CF0B0 opacity 80
  show 30+120
  turn 30:252 150:412
picture ray as ray_9 at 568,262 scale 90 anchor bottom color #4CC3FF opacity 80
  show 30+120
  turn 30:288 150:448
picture ray as ray_10 at 568,262 scale 90 anchor bottom color #B86BFF opacity 80
  show 30+120
  turn 30:324 150:484
slot glow at 568,262 scale 130
  show 150
  scale 150:40 154:112 out 158:100 soft
  turn 150:0 220:12
picture glint as spark_1 at 242,324 scale 32
  show 32+22
  move 32:0,0 54:261,-49 in
picture glint as spark_2 at 722,553 scale 45
  show 35+22
  move 35:0,0 57:-124,-233 in
picture glint as spark_3 at 128,256 scale 29
  show 38+22
  move 38:0,0 60:352,5 in
picture glint as spark_4 at 343,571 scale 26
  show 42+22
  move 42:0,0 64:180,-247 in
picture glint as spark_5 at 528,29 scale 52
  show 45+22
  move 45:0,0 67:32,186 in
picture glint as spark_6 at 896,179 scale 34
  show 49+22
  move 49:0,0 71:-263,66 in
picture glint as spark_7 at 589,487 scale 56
  show 52+22
  move 52:0,0 74:-17,-180 in
picture glint as spark_8 at 885,-2 scale 28
  show 55+22
  move 55:0,0 77:-254,212 in
picture glint as spark_9 at 619,-4 scale 30
  show 59+22
  move 59:0,0 81:-41,213 in
picture glint as spark_10 at 831,145 scale 38
  show 62+22
  move 62:0,0 84:-210,94 in
picture glint as spark_11 at 516,-10 scale 29
  show 66+22
  move 66:0,0 88:42,218 in
picture glint as spark_12 at 631,-88 scale 49
  show 69+22
  move 69:0,0 91:-50,280 in
picture glint as spark_13 at 486,593 scale 36
  show 72+22
  move 72:0,0 94:66,-265 in
picture glint as spark_14 at 501,60 scale 50
  show 76+22
  move 76:0,0 98:53,162 in
picture glint as spark_15 at 884,353 scale 55
  show 79+22
  move 79:0,0 101:-253,-73 in
picture glint as spark_16 at 765,451 scale 31
  show 83+22
  move 83:0,0 105:-158,-151 in
picture glint as spark_17 at 822,215 scale 36
  show 86+22
  move 86:0,0 108:-203,37 in
picture glint as spark_18 at 806,115 scale 24
  show 89+22
  move 89:0,0 111:-190,118 in
picture glint as spark_19 at 792,119 scale 25
  show 93+22
  move 93:0,0 115:-179,115 in
picture glint as spark_20 at 193,260 scale 36
  show 96+22
  move 96:0,0 118:300,1 in
picture glint as spark_21 at 270,393 scale 29
  show 100+22
  move 100:0,0 122:238,-105 in
picture glint as spark_22 at 480,42 scale 26
  show 103+22
  move 103:0,0 125:70,176 in
picture glint as spark_23 at 918,361 scale 33
  show 106+22
  move 106:0,0 128:-280,-79 in
picture glint as spark_24 at 556,-64 scale 26
  show 110+22
  move 110:0,0 132:10,261 in
picture glint as spark_25 at 858,484 scale 39
  show 113+22
  move 113:0,0 135:-232,-177 in
picture glint as spark_26 at 758,508 scale 47
  show 117+22
  move 117:0,0 139:-152,-196 in
picture glint as spark_27 at 774,22 scale 29
  show 120+22
  move 120:0,0 142:-165,192 in
picture glint as spark_28 at 758,95 scale 47
  show 123+22
  move 123:0,0 145:-152,134 in
picture glint as spark_29 at 243,344 scale 25
  show 127+19
  move 127:0,0 149:260,-66 in
picture glint as spark_30 at 292,472 scale 24
  show 130+16
  move 130:0,0 152:221,-168 in
picture glint as spark_31 at 291,360 scale 52
  show 134+12
  move 134:0,0 156:221,-79 in
picture glint as spark_32 at 516,598 scale 43
  show 137+9
  move 137:0,0 159:42,-269 in
group gear at 568,262
  show 30
  scale 30:20 146:90 in 150:125 153:92 out 155:100 soft
  slot thumb scale 176
  slot kira
picture Widgets/Shapes/rounded_16 as shape at 568,262 size 318,318
  show 30+120
  scale 30:20 146:90 in
picture splash_1 as splash_1 at 568,262 turn 0
  show 150+26
  scale 150:60 157:170 out
  opacity 150:100 164:100 176:0
picture splash_2 as splash_2 at 568,262 turn 22
  show 150+26
  scale 150:60 159:195 out
  opacity 150:100 164:100 176:0
picture splash_3 as splash_3 at 568,262 turn 44
  show 150+26
  scale 150:60 161:220 out
  opacity 150:100 164:100 176:0
picture splash_2 as splash_4 at 568,262 turn 66
  show 150+26
  scale 150:60 163:245 out
  opacity 150:100 164:100 176:0
slot stars at 568,462
  show 152
slot plate at 568,554
  scale 150:0,100 153:110,100 out 156:100 soft
slot fresh at 774,96
  scale 154:0 158:130 out 161:100 soft
plain #FFFFFF as flash at 568,320 size 1700,900
  opacity 0:0 149:0 150:100 154:0
plain #16121C as shade at 568,320 size 1700,900
  show 213
  opacity 213:0 220:100
