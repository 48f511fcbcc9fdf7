# AP are spent: the number burns down.
size 220,140
cut 20+40
cut result 59+1

picture Battle/skill_icon_ap as icon at 52,70
  scale 20:100 25:122 out 31:100 soft
play Battle/BattleApEffApFire1AeAnimation as fire at 130,60 scale 70
  show 22+16
slot beforeNumber at 130,70
  scale 20:100 25:60 in
  show 20+5
slot afterNumber at 130,70
  scale 25:180 30:92 in 34:100
  show 25+36
picture Battle/num_ap_minus as minus at 176,30 scale 80
  move 32:0,0 50:0,-34 out
  opacity 20:0 32:0 34:100 46:100 54:0
play Battle/BattleApEffHitBaseAeAnimation as hit at 130,70 scale 60
  show 24+30
