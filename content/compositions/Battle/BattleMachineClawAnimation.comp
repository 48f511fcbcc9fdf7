# The claw of the prize machine comes down under its propeller, closes, and carries on.
size 200,400
cut 0+24 -> hold
cut hold 24+40 loop
group machine at 100,130
  move 0:0,-260 10:0,0 out
  move 24:0,0 44:0,-8 soft 64:0,0 soft
  plain #16121C as cable at 0,-60 size 12,60
  group blades at 0,-92 scale 100,26
    play Battle/BattleMachineDrawnPropellerAnimation as propeller
  picture Battle/Strikes/claw_open as open at 0,76
    show 0+14
  picture Battle/Strikes/claw_closed as closed at 0,76
    show 14+60
    shake 14+6 8
