# Hits in a row: the number jumps at each of them, and a word ends it.
size 360,220
cut count 0+240
cut end 240+24
cut hide 264+1

group numberRoot at 180,90
  slot comboNumber at -60,0
    scale 0:170 3:90 out 5:106 8:100
  slot bonusNumber at 70,52
group labelRoot at 180,90
  picture Battle/combo as label at 84,-6 scale 48
    scale 0:112 6:100 out
group resultRoot at 180,150
  show 240+60
  picture Battle/CB_base as resultBase scale 32,44
    scale 240:0,100 244:100,100 out
  group resultTextRoot
    scale 240:240 243:90 in 246:106 248:100
    picture Battle/Rating/marvelous as marvelous
    picture Battle/Rating/excellent as excellent
    picture Battle/Rating/great as great
    picture Battle/Rating/good as good
    picture Battle/Rating/nice as nice
