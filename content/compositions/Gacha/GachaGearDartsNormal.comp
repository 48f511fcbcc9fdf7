# The board turns slowly as long as nobody throws.
size 850,850
cut 0+300 loop

picture board at 425,425
  turn 0:0 300:360
picture Widgets/Shapes/burst as knob at 425,425 scale 30 color #FFD21F
  turn 0:0 300:-360
