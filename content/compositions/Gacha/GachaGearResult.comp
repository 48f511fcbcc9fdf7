# What the throw has won comes out of the board.
cut 0+45

slot glow at 852,250
  scale 0:0 5:112 out 8:100 soft
slot thumb at 852,246
  scale 0:0 4:122 out 7:100 soft
slot plate at 854,505
  scale 7:0,100 10:112,100 out 13:100 soft
slot rows at 852,426
  show 9
slot fresh at 988,118
  scale 13:0 17:130 out 20:100 soft
plain #FFFFFF as flash at 568,320 size 1700,900
  opacity 0:70 4:0
plain #16121C as shade at 568,320 size 1700,900
  show 41
  opacity 41:0 45:100
