# A swirl that turns 72 degrees in every frame.
size 180,180
cut 0+150 loop
picture Battle/eff_uzu
  turn 0:0 150:10800
