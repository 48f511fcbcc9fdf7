# Lightning runs down to the dart.
size 600,600
cut 0+9

picture streak_1 as first at 60,120 turn 20
  show 0+3
picture streak_2 as second at 90,60 turn 35 scale 110
  show 3+3
picture streak_3 as third at 40,160 turn 10 scale 120
  show 5+3
picture streak_1 as fourth at 540,80 scale -100,100
  show 2+4
plain #FFFFFF as flash at 300,300 size 3000,2000 opacity 60
  show 0+1 4+1
