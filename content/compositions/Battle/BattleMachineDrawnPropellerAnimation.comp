# A propeller at full speed: twelve turns.
size 180,180
cut 0+90 loop
picture Battle/eff_bar_machine_03
  turn 0:0 90:4320
