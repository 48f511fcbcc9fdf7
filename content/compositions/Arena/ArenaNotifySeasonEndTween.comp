# A season of the arena is over.
cut 0+60
sound 12 se_result_stamp_one

picture Arena/Season/band_end as band at 568,330 size 2600,240
  scale 0:100,0 6:100,108 out 9:100,100
  opacity 0:100 54:100 60:0
picture Arena/Season/emblem_end as emblem at 168,330
  scale 3:0 9:116 out 12:100
  opacity 54:100 60:0
group season at 690,260
  sweep 5 right
  opacity 54:100 60:0
  slot monthNumber
picture Arena/Season/over as emblem2 at 690,364 scale 94
  slam 9+6
  opacity 54:100 60:0
