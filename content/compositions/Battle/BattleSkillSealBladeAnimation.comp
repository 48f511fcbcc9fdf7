# Two cuts across a card.
size 180,200
cut blade 10+16

picture Battle/Particles/line as slash0 scale 260,420 turn 48
  show 10+1
picture Battle/Particles/line as slash1 scale 260,420 turn 52
  show 11+1
picture Battle/Particles/line as slash2 scale 260,420 turn 56
  show 12+1
picture Battle/Particles/line as slash3 scale 260,420 turn -48
  show 13+1
picture Battle/Particles/line as slash4 scale 260,420 turn -52
  show 14+1
picture Battle/Particles/line as slash5 scale 260,420 turn -56
  show 15+1
