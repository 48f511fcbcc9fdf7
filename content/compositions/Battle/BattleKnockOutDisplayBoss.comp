# The boss is down.
size 900,420
cut 129+45
sound 129 se_boss_ko

picture Battle/boss_eff01 as rays scale 92,56
  scale 129:30 136:104 out 174:112
  turn 129:0 174:16
  opacity 129:80 164:80 172:0
picture Battle/eff_sp00 as white scale 380,230
  flash 129+6
group letters
  shake 132+4 10
  shake 144+4 12
  shake 156+5 14
  scale 166:100 168:106 out 172:0 in
  show 129+42
  picture Battle/ko_boss00 as boss at 0,-84 scale 66
    scale 129:220 132:94 in 134:100
  picture Battle/ko_boss01 as first at -96,54 scale 76
    show 141+30
    scale 141:220 144:94 in 146:100
  picture Battle/ko_boss02 as second at 96,54 scale 76
    show 153+18
    scale 153:220 156:94 in 158:100
