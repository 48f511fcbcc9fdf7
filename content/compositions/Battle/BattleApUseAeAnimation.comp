# AP are spent: the number burns down.
size 118,112
cut 20+40
cut result 59+1

picture Battle/Bars/ap as icon
  scale 20:100 25:116 out 31:100 soft
play Battle/BattleApEffApFire1AeAnimation as fire at 56,34 scale 62
  show 22+16
play Battle/BattleApEffHitBaseAeAnimation as hit at 56,62 scale 50
  show 24+30
slot beforeNumber at 56,62
  scale 20:100 25:60 in
  show 20+5
slot afterNumber at 56,62
  scale 25:170 30:92 in 34:100
  show 25+36
