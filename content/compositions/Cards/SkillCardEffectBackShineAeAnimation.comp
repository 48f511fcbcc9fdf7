# Light from behind: a glow, and rays that turn at different speeds.
cut 0+180 loop

group alpha
  opacity 0:100 45:75 soft 90:100 soft 135:75 soft 180:100 soft
  picture Widgets/Shapes/circle as layer1_base size 210,210 opacity 45
  picture Widgets/Shapes/burst as layer2_eff_d14_png size 250,250 opacity 70
    turn 0:0 180:180
    scale 0:100 90:112 soft 180:100 soft
  picture Widgets/Shapes/burst as layer3_eff_d25_png size 210,210 opacity 50
    turn 0:0 180:-360
  picture Widgets/Shapes/burst as layer4_eff_d25_png size 190,190 opacity 50
    turn 0:20 180:380
  picture Widgets/Shapes/burst as layer5_eff_d25_png size 230,230 opacity 35
    turn 0:40 180:-320
