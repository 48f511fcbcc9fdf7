# A light crosses the gear again and again, and something glitters at its edges.
size 320,320
cut 0+299

picture glint as glint_1 at 30,40 scale 70
  scale 0:0 10:0 18:120 out 30:0 in 80:0 88:120 out 100:0 in 150:0 158:120 out 170:0 in 220:0 228:120 out 240:0 in
picture glint as glint_2 at 290,60 scale 70
  scale 0:0 24:0 32:120 out 44:0 in 94:0 102:120 out 114:0 in 164:0 172:120 out 184:0 in 234:0 242:120 out 254:0 in
picture glint as glint_3 at 280,280 scale 70
  scale 0:0 38:0 46:120 out 58:0 in 108:0 116:120 out 128:0 in 178:0 186:120 out 198:0 in 248:0 256:120 out 268:0 in
picture glint as glint_4 at 40,270 scale 70
  scale 0:0 52:0 60:120 out 72:0 in 122:0 130:120 out 142:0 in 192:0 200:120 out 212:0 in 262:0 270:120 out 282:0 in
picture glint as glint_5 at 160,16 scale 70
  scale 0:0 66:0 74:120 out 86:0 in 136:0 144:120 out 156:0 in 206:0 214:120 out 226:0 in 276:0 284:120 out 296:0 in
