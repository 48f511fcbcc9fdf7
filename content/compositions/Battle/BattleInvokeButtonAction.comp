# One more tap strikes.
size 148,168
cut 0+20 loop

slot guide
  scale 0:100 10:95 soft 20:100 soft
slot plate at 74,147
  scale 0:100 10:106 soft 20:100 soft
