# Somebody takes AP away.
size 220,140
cut 39+21

picture Battle/skill_icon_ap as icon at 52,70
  scale 39:100 43:80 out 50:100 soft
play Battle/BattleApEffApPurpleAeAnimation as poison at 130,64 scale 80
  show 40+16
slot beforeNumber at 130,70
  show 39+3
slot afterNumber at 130,70
  scale 42:160 47:92 in 51:100
  show 42+19
play Battle/BattleApEffHitBaseAeAnimation as hit at 130,70 scale 60
  show 41+19
