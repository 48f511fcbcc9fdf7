# AP come in.
size 220,140
cut 20+40
cut result 59+1

picture Battle/skill_icon_ap as icon at 52,70
  scale 20:100 25:122 out 31:100 soft
play Battle/BattleApEffApFire2AeAnimation as fire at 130,60 scale 70
  show 22+16
slot beforeNumber at 130,70
  scale 20:100 25:60 in
  show 20+5
slot afterNumber at 130,70
  scale 25:180 30:92 in 34:100
  show 25+36
group plusLayout at 160,24
  move 28:0,20 40:0,0 out
  opacity 20:0 28:0 31:100 50:100 58:0
  picture Battle/num_ap_plus as plus at -26,0 scale 80
  slot plusNumber at 14,0
play Battle/BattleApEffHitBaseAeAnimation as hit at 130,70 scale 60
  show 24+30
