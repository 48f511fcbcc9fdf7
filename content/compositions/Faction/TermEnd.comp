# A phase is over: the word passes, then the five places come in from the last to the first.
cut 0+150
sound 8 se_term_end
sound 71 se_fix_ranking

picture Faction/Notices/band as band at 568,320 size 1900,250
  scale 5:100,10 8:100,100 out 35:100,100 39:100,10 in
  opacity 5:0 8:100 35:100 39:0
slot title at 568,320
  move 10:1400,0 14:-14,0 out 17:0,0 29:-10,0 33:-1500,0 in
slot place5 at 568,560
  move 50:1200,0 54:-10,0 out 55:0,0
slot place4 at 568,448
  move 53:1200,0 57:-10,0 out 58:0,0
slot place3 at 568,336
  move 56:1200,0 60:-10,0 out 61:0,0
slot place2 at 568,224
  move 71:1200,0 75:-10,0 out 76:0,0
slot place1 at 568,112
  move 71:1200,0 75:-10,0 out 76:0,0
