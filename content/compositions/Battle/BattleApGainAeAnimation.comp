# AP come in: how many flies up.
size 118,112
cut 20+40
cut result 59+1

picture Battle/Bars/ap as icon
  scale 20:100 25:122 out 31:100 soft
play Battle/BattleApEffApFire2AeAnimation as fire at 56,34 scale 62
  show 22+16
play Battle/BattleApEffHitBaseAeAnimation as hit at 56,62 scale 55
  show 24+30
slot beforeNumber at 56,62
  scale 20:100 25:60 in
  show 20+5
slot afterNumber at 56,62
  scale 25:180 30:92 in 34:100
  show 25+36
group gain at 62,-8
  move 24:0,24 34:0,0 out
  opacity 20:0 24:0 27:100 52:100 59:0
  slot plusLayout
    picture Battle/num_ap_plus as plus at -22,0 scale 80
    slot plusNumber at 14,0
  slot revengeBonus at 0,-30
