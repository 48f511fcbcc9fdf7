# The fight is lost: the street goes dark, the words fall and stay down.
cut 0+70

plain #16121C as black size 2400,1400
  opacity 0:60 10:60 15:80 49:80 57:100
group bands
  opacity 8:0 10:100 57:100 65:0
  picture Battle/boss_text_base as band1 scale 130,118 turn 2
    sweep 8+8 left
group inkSplash
  show 17+48
  opacity 57:100 65:0
  picture Battle/Strikes/splash as splash1 at -370,50 scale 170 color #3A2F52
    pop 17+8
  picture Battle/Strikes/splash as splash2 at 360,-40 scale -210,200 color #3A2F52
    pop 20+8
  picture Battle/Particles/drop as drop1 at -270,110 scale 160 color #574A86
    move 19:0,0 60:0,70 in
    pop 19
  picture Battle/Particles/drop as drop2 at 300,80 scale 200 color #574A86
    move 23:0,0 62:0,90 in
    pop 23
picture Battle/pve_gameover as layer4_pve_gameover_png scale 108
  move 15:0,-330 23:0,0 in 26:0,-22 out 29:0,0 in
  turn 15:0 23:0 27:-2.5 out
  opacity 15:0 17:100 57:100 65:0
plain #E71858 as red size 2400,1400
  opacity 0:0 17:0 17:50 25:0
