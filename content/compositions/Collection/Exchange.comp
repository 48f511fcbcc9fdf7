# What was paid slides in, spins and is gone; what was bought lands in its place.
cut start 0+70
cut skip 49+21
cut end 68+2
sound 9 se_collection_change

plain #16121C as shade size 1700,900
  show 5+65
  opacity 5:0 7:65
picture band_exchange at 568,320
  show 7+63
  scale 7:100,20 9:100,100 out
group bought at 525,320
  show 27+43
  move 49:0,0 53:-220,0 out
  picture Gear/shine as light scale 130
    show 36+34
    scale 38:50 40:120 41:100
    turn 38:0 70:120
  slot incoming
    scale 27:140 37:152 38:98 39:100
    opacity 27:0 33:100
slot outgoing at 525,320
  show 9+28
  move 9:750,0 17:0,0 out
  scale 17:140,140 20:-140,140 23:140,140 26:-140,140 29:100,100
  opacity 21:100 37:0
plain #FFFFFF as flash size 1700,900
  show 55+4
  flash 55+4
picture exchanged at 770,320 turn -3
  show 49+21
  sweep 49 right
