# Points run along an arrow to the left: one more may strike there. The arrow to the right is its mirror image.
size 160,80
cut 0+9 loop

picture Battle/tuigeki_arrow_base as base at 80,40 scale -110,110
picture Battle/tuigeki_arrow_point as point1 at 110,40 scale -80,80 opacity 60
  show 0+3
picture Battle/tuigeki_arrow_point as point2 at 80,40 scale -80,80 opacity 80
  show 3+3
picture Battle/tuigeki_arrow_point as point3 at 48,40 scale -80,80 opacity 100
  show 6+3
