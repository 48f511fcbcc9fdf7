# The fight is lost: the street goes dark, the words sink and stay down.
cut 0+70

plain #0B0716 as black size 2400,1400
  opacity 0:60 10:60 15:80 49:80 57:100
picture Battle/Moments/over_light as light at 568,330 scale 200
  opacity 4:0 10:100 57:100 65:0
group inkSplash at 568,320
  show 17+48
  opacity 57:100 65:0
  picture Battle/Moments/ink as splash1 at -268,-88 scale 220 color #3C1F86
    pop 17+6
  picture Battle/Moments/ink as splash2 at 268,-74 scale -200,200 color #3C1F86 turn 40
    pop 20+6
  picture Battle/Moments/ink as splash3 at 12,-84 scale 220 color #16121C turn 90
    pop 23+6
picture Battle/Moments/over_band as band at 568,240
  show 8+62
  opacity 57:100 65:0
  scale 8:100,0 12:100,100 out
picture Battle/Moments/over as layer4_pve_gameover_png at 572,244 turn -2.3
  show 15+55
  opacity 15:0 17:100 57:100 65:0
  move 15:0,-12 30:0,0 out
plain #E71858 as red size 2400,1400
  opacity 0:0 17:0 17:50 25:0
