# The band behind her opens and closes.
cut 0+60

picture cutin as band at 568,320 scale 118,100
  scale 0:100,0 3:100,100 out 40:100,100 46:100,0 in
  shake 3+6 6
plain #FFFFFF as flash at 568,320 size 1700,900
  opacity 0:55 4:0
