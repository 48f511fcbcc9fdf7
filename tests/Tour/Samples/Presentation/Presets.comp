# All ready movements beside each other.
cut 0+90

plain #2A1850 as sky size 1500,900
picture Widgets/Shapes/rays scale 240 opacity 30
  spin 0+900
picture Widgets/Shapes/burst as pop at 150,160
  pop 4
text "pop" style popupTitle at 150,280
picture Widgets/Shapes/burst as slam at 430,160
  slam 8
text "slam" style popupTitle at 430,280
picture Widgets/Shapes/burst as sweep at 710,160
  sweep 12 right
  leave 70 left
text "sweep leave" style popupTitle at 710,280
picture Widgets/Shapes/burst as shake at 990,160
  shake 10+30 30
text "shake" style popupTitle at 990,280
picture Widgets/Shapes/burst as flash at 150,430
  flash 20+20
text "flash" style popupTitle at 150,550
picture Battle/Flames/red as flame at 430,510 anchor bottom
  flame 0
text "flame" style popupTitle at 430,550
picture Widgets/Shapes/burst as pulse at 710,430
  pulse 0
text "pulse" style popupTitle at 710,550
picture Widgets/Shapes/burst as spin at 990,430
  spin 0
text "spin" style popupTitle at 990,550
