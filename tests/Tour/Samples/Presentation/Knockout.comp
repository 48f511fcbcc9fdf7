# A blow that ends a fight: dark, a burst, the letters, flames.
cut 0+60 -> wait
cut wait 60+54 loop
sound 8 se_ko

plain #16121C as shade size 1500,900
  opacity 0:0 6:72
picture Widgets/Shapes/speed_lines as lines color #FFFBEF scale 130
  show 3+21
  flame 0 0
  opacity 10:90 24:0 out
film App/Title/flames_1..6 every 3 anchor bottom at 568,660
  sweep 6 bottom
group blow at 568,300
  shake 13+14 26
  picture Widgets/Shapes/burst as shadow color #16121C at 12,14 scale 345,230
    pop 5
    flame 0 30
  picture Widgets/Shapes/burst as burst color #E71858 scale 330,215
    pop 5
    flame 0 30
  picture Widgets/Shapes/burst as core color #FFD21F scale 250,150
    pop 6
    flame 0 40
  text "K.O.!" as caption style menu size 700,200 scale 330 turn -6
    slam 8
    pulse 60 6
plain #FFFBEF as white size 1500,900
  flash 12+6
