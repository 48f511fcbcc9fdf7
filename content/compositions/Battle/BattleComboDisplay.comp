# Hits in a row: the number jumps at each of them, and a word ends it.
size 320,200
cut count 0+240
cut end 240+24
cut hide 264+1

group numberSlide at 0,0
  group number at 0,0 turn -5
    slot gauge at 132,124
    picture Battle/Hud/combo_plate as plate at 186,82
    text "威力+" as power style buttonSmall at 150,80
    slot bonusNumber at 216,78 turn 5
    slot comboNumber at 62,58
      scale 0:140 3:90 out 6:100
group labelSlide at 0,0
  picture Battle/combo as label at 186,28 scale 42 turn -5
    scale 0:112 6:100 out
group resultSlide at 0,0
  show 240+60
  picture Battle/Hud/combo_plate as resultBase at 140,160 scale 150,140 turn -5
    scale 240:0,100 244:100,100 out
  group resultTextRoot at 138,158 turn -5
    scale 240:240 243:90 in 246:106 248:100
    picture Battle/Rating/marvelous as marvelous scale 44
    picture Battle/Rating/excellent as excellent scale 46
    picture Battle/Rating/great as great scale 64
    picture Battle/Rating/good as good scale 68
    picture Battle/Rating/nice as nice scale 72
