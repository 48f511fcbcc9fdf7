# What her word stands on.
size 600,600
cut 0+60

picture burst as star at 300,300 scale 100
  pop 0+8
  turn 0:-6 60:8
picture glint as glint at 480,110 scale 110
  pop 6+8
