# A phase begins: the emblem flies past, the word stays, then everything bursts.
cut 0+66
sound 6 se_change_start
sound 14 se_term_start
sound 34 se_change_end

picture Faction/Notices/band as band at 568,320 size 1900,250
  scale 5:100,10 8:100,100 out 46:100,100 52:100,10 in
  opacity 5:0 8:100 46:100 52:0
slot echo at 568,320
  scale 6:75 8:100 out 46:105 54:200 out
  opacity 6:0 8:100 46:100 54:0
slot moving at 568,320
  move 5:1100,0 8:0,0 out 27:-10,0 30:-1200,0 in
slot title at 568,336
  move 10:1400,0 14:-14,0 out 17:0,0 42:-10,0 46:-1500,0 in
