# Somebody takes AP away.
size 118,112
cut 39+21

picture Battle/Bars/ap as icon
  scale 39:100 43:80 out 50:100 soft
play Battle/BattleApEffApPurpleAeAnimation as poison at 56,52 scale 84
  show 40+16
play Battle/BattleApEffHitBaseAeAnimation as hit at 56,62 scale 50
  show 41+19
slot beforeNumber at 56,62
  show 39+3
slot afterNumber at 56,62
  scale 42:160 47:92 in 51:100
  show 42+19
