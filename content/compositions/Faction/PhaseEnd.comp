# The battles of a phase are over.
cut 0+60
sound 8 se_phase_end

picture Faction/Notices/band as band at 568,320 size 1900,270
  scale 5:100,10 8:100,100 out 48:100,100 53:100,10 in
  opacity 5:0 8:100 48:100 53:0
group head at 568,286
  move 10:1400,0 14:-14,0 out 17:0,0 42:-10,0 47:-1500,0 in
  picture Faction/Notices/results as title
group below at 568,392
  move 12:1400,0 16:-14,0 out 19:0,0 43:-10,0 48:-1500,0 in
  slot phase
