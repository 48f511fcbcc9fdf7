# Sparkles gather around the card, and burst from it when it is seen.
size 600,600
cut 96+161
cut start 96+117
cut flash 213+44

picture glint as spark_37 at 123,128 scale 57
  show 96+16
  scale 96:0 100:100 out 112:20 in
  move 96:0,0 116:53,52
picture glint as spark_36 at 435,88 scale 39
  show 99+16
  scale 99:0 103:100 out 115:20 in
  move 99:0,0 119:-40,63
picture glint as spark_35 at 434,204 scale 54
  show 102+19
  scale 102:0 106:100 out 118:20 in
  move 102:0,0 122:-40,29
picture glint as spark_34 at 180,411 scale 39
  show 105+16
  scale 105:0 109:100 out 121:20 in
  move 105:0,0 125:36,-33
picture glint as spark_33 at 276,98 scale 35
  show 108+22
  scale 108:0 112:100 out 124:20 in
  move 108:0,0 128:7,60
picture glint as spark_32 at 436,514 scale 32
  show 111+23
  scale 111:0 115:100 out 127:20 in
  move 111:0,0 131:-41,-64
picture glint as spark_31 at 405,407 scale 24
  show 114+19
  scale 114:0 118:100 out 130:20 in
  move 114:0,0 134:-32,-32
picture glint as spark_30 at 341,28 scale 34
  show 117+18
  scale 117:0 121:100 out 133:20 in
  move 117:0,0 137:-12,82
picture glint as spark_29 at 233,567 scale 58
  show 120+19
  scale 120:0 124:100 out 136:20 in
  move 120:0,0 140:20,-80
picture glint as spark_28 at 415,551 scale 36
  show 123+22
  scale 123:0 127:100 out 139:20 in
  move 123:0,0 143:-34,-75
picture glint as spark_27 at 241,488 scale 34
  show 126+18
  scale 126:0 130:100 out 142:20 in
  move 126:0,0 146:18,-56
picture glint as spark_26 at 283,492 scale 24
  show 129+21
  scale 129:0 133:100 out 145:20 in
  move 129:0,0 149:5,-58
picture glint as spark_25 at 480,379 scale 43
  show 132+23
  scale 132:0 136:100 out 148:20 in
  move 132:0,0 152:-54,-24
picture glint as spark_24 at 243,136 scale 54
  show 135+18
  scale 135:0 139:100 out 151:20 in
  move 135:0,0 155:17,49
picture glint as spark_23 at 559,397 scale 25
  show 138+21
  scale 138:0 142:100 out 154:20 in
  move 138:0,0 158:-78,-29
picture glint as spark_22 at 386,174 scale 50
  show 141+21
  scale 141:0 145:100 out 157:20 in
  move 141:0,0 161:-26,38
picture glint as spark_21 at 115,482 scale 52
  show 144+16
  scale 144:0 148:100 out 160:20 in
  move 144:0,0 164:55,-55
picture glint as spark_20 at 239,77 scale 36
  show 147+17
  scale 147:0 151:100 out 163:20 in
  move 147:0,0 167:18,67
picture glint as spark_19 at 310,29 scale 53
  show 150+21
  scale 150:0 154:100 out 166:20 in
  move 150:0,0 170:-3,81
picture glint as spark_18 at 35,279 scale 40
  show 153+23
  scale 153:0 157:100 out 169:20 in
  move 153:0,0 173:80,6
picture glint as spark_17 at 492,455 scale 47
  show 156+20
  scale 156:0 160:100 out 172:20 in
  move 156:0,0 176:-58,-47
picture glint as spark_16 at 566,362 scale 29
  show 159+19
  scale 159:0 163:100 out 175:20 in
  move 159:0,0 179:-80,-19
picture glint as spark_15 at 176,493 scale 33
  show 162+21
  scale 162:0 166:100 out 178:20 in
  move 162:0,0 182:37,-58
picture glint as spark_14 at 261,538 scale 29
  show 165+20
  scale 165:0 169:100 out 181:20 in
  move 165:0,0 185:12,-71
picture glint as spark_13 at 226,125 scale 29
  show 168+18
  scale 168:0 172:100 out 184:20 in
  move 168:0,0 188:22,52
picture glint as spark_12 at 266,113 scale 54
  show 171+18
  scale 171:0 175:100 out 187:20 in
  move 171:0,0 191:10,56
picture glint as spark_11 at 270,142 scale 58
  show 174+22
  scale 174:0 178:100 out 190:20 in
  move 174:0,0 194:9,47
picture glint as spark_10 at 541,349 scale 46
  show 177+20
  scale 177:0 181:100 out 193:20 in
  move 177:0,0 197:-72,-15
picture glint as spark_9 at 103,356 scale 27
  show 180+16
  scale 180:0 184:100 out 196:20 in
  move 180:0,0 200:59,-17
picture glint as spark_8 at 362,117 scale 37
  show 183+18
  scale 183:0 187:100 out 199:20 in
  move 183:0,0 203:-19,55
picture glint as spark_7 at 522,274 scale 32
  show 186+22
  scale 186:0 190:100 out 202:20 in
  move 186:0,0 206:-67,8
picture glint as spark_6 at 462,428 scale 33
  show 189+16
  scale 189:0 193:100 out 205:20 in
  move 189:0,0 209:-49,-38
picture glint as spark_5 at 406,144 scale 53
  show 192+18
  scale 192:0 196:100 out 208:20 in
  move 192:0,0 212:-32,47
picture glint as spark_4 at 507,269 scale 55
  show 195+21
  scale 195:0 199:100 out 211:20 in
  move 195:0,0 215:-62,9
picture glint as spark_3 at 114,325 scale 49
  show 198+18
  scale 198:0 202:100 out 214:20 in
  move 198:0,0 218:56,-7
picture glint as spark_2 at 495,467 scale 58
  show 201+18
  scale 201:0 205:100 out 217:20 in
  move 201:0,0 221:-59,-50
picture glint as spark_1 at 150,146 scale 45
  show 204+18
  scale 204:0 208:100 out 220:20 in
  move 204:0,0 224:45,46
picture splash_1 as splash_1 at 300,300 turn 0
  show 213+30
  scale 213:60 219:150 out
  opacity 213:100 225:100 240:0
picture splash_2 as splash_2 at 300,300 turn 20
  show 213+30
  scale 213:60 221:170 out
  opacity 213:100 225:100 240:0
