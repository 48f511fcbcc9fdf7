# A new season of the arena begins, and where one begins in it.
cut 0+80
sound 12 se_result_stamp_mvp

picture Arena/Season/band_start as band at 568,290 size 2600,240
  scale 0:100,0 6:100,108 out 9:100,100
  opacity 74:100 80:0
picture Arena/Season/emblem_start as emblem at 168,290
  scale 3:0 9:116 out 12:100
  turn 12:0 80:14
  opacity 74:100 80:0
group season at 690,220
  sweep 5 right
  opacity 74:100 80:0
  slot monthNumber
picture Arena/Season/open as emblem2 at 690,324 scale 94
  slam 9+6
  opacity 74:100 80:0
picture Widgets/Plates/strip_ink as labelA at 500,474 size 420,84
  scale 22:0 28:112 out 31:100
  opacity 74:100 80:0
  text "キミのスタート" as startLabel style menu
slot rank at 770,474
  scale 27:0 33:125 out 37:100
  opacity 74:100 80:0
