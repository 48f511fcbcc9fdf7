# The maker's sign: letters fall onto a plate, and a blow lights the flame above them.
cut 0+161

group sign at 568,330
  opacity 142:100 156:0
  scale 142:100 160:112 in
  shake 85+12 18
  picture App/Opening/maker_plate as plate at 0,30
    sweep 6 left
  film App/Opening/maker_flame_1..3 as flame every 3 anchor bottom at 0,-20
    slam 82
  picture App/Opening/maker_A as letterA at -314,26
    slam 24
  picture App/Opening/maker_R as letterR at -158,26
    slam 33
  picture App/Opening/maker_D as letterD at -2,26
    slam 42
  picture App/Opening/maker_U as letterU at 156,26
    slam 51
  picture App/Opening/maker_N as letterN at 314,26
    slam 60
plain #FFFBEF as white size 2400,1400
  flash 85+8
