# Rena tears the dark open and says what she thinks.
cut 34+51

plain #0D0718 as shade at 568,320 size 1700,900
  opacity 34:0 37:82 79:82 85:0
plain #FFFFFF as slash at 568,320 size 1900,14 turn -5
  show 36+3
  scale 36:0,100 38:100,100 out 39:100,0
play GachaCommonCutInFrame as frame at 568,320
  show 39+46
slot character at 330,640 anchor bottom
  show 40+40
  move 40:-700,0 44:0,0 out 79:12,0 82:-900,0 in
play GachaCommonCutInSerif as star at 834,330
  show 46+35
group word at 834,330 turn -7
  show 47+34
  slam 47+6
  shake 50+8 8
  picture Gacha/Words/nice as nice
  picture Gacha/Words/good as good
  picture Gacha/Words/great as great
  picture Gacha/Words/marvellous as marvellous scale 82
