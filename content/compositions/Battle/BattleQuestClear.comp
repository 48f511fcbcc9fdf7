# The fight is won: a band, the word, and the light goes out.
cut 0+70

plain #16121C as black size 2400,1400
  opacity 0:60 10:60 15:80 49:80 57:100
picture Battle/Moments/clear_band as layer5_band at 568,255
  opacity 57:100 65:0
  move 10:1700,92 15:-24,0 out 17:0,0
group shininess at 568,320
  show 17+48
  opacity 57:100 65:0
  picture Battle/Moments/glint_yellow as star1 at -360,180 scale 130
    pop 17+6
    spin 0+90 360
  picture Battle/Moments/glint_paper as star2 at -128,146 scale 140
    pop 20+6
    spin 0+80 -360
  picture Battle/Moments/glint_yellow as star3 at 112,112 scale 150
    pop 18+6
    spin 0+96 360
  picture Battle/Moments/glint_paper as star4 at 332,250 scale 90
    pop 23+6
    spin 0+70 -360
  picture Battle/Moments/glint_yellow as star5 at 548,-44 scale 140
    pop 21+6
    spin 0+84 360
  picture Battle/Moments/glint_paper as star6 at 92,-236 scale 130
    pop 25+6
    spin 0+90 -360
  picture Battle/Moments/glint_yellow as star7 at 326,-268 scale 120
    pop 19+6
    spin 0+76 360
  picture Battle/Moments/glint_paper as star8 at -556,-300 scale 130
    pop 22+6
    spin 0+88 -360
  picture Battle/Moments/glint_yellow as star9 at -140,-200 scale 120
    pop 27+6
    spin 0+90 360
  picture Battle/Moments/glint_paper as star10 at -360,262 scale 90
    pop 28+6
    spin 0+72 -360
  picture Battle/Moments/glint_yellow as star11 at 534,124 scale 90
    pop 30+6
    spin 0+66 360
  picture Battle/Moments/glint_paper as star12 at 550,-130 scale 100
    pop 32+6
    spin 0+90 -360
picture Battle/Moments/clear as layer2_pve_clear_png at 566,250 turn -3.5
  show 15+55
  scale 15:260 20:100 in 22:104 24:100
  opacity 15:50 17:100
  shake 20+6 10
  move 57:0,0 61:-1600,86 in
plain #fff as white size 2400,1400
  flash 17+4
