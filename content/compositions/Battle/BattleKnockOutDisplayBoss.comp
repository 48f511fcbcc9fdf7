# The boss is down.
size 900,420
cut 129+45
sound 129 se_boss_ko

picture Battle/boss_eff01 as rays scale 100,60
  scale 129:30 136:110 out 174:118
  turn 129:0 174:16
  opacity 129:85 164:85 173:0
picture Battle/eff_sp00 as white scale 420,260
  flash 129+6
group letters
  shake 141+12 14
  picture Battle/ko_boss00 as boss at 0,-96 scale 84
    sweep 129+8 left
    leave 166+8
  picture Battle/ko_boss01 as first at -128,64 scale 104
    slam 133+12
    leave 166+8
  picture Battle/ko_boss02 as second at 128,64 scale 104
    slam 137+12
    leave 166+8
