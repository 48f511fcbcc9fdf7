# Two sides meet.
cut Show 12+20
cut Hide 184+5

group mark
  opacity 184:100 189:0
  scale 184:100 189:130 in
  slot splashes
  picture Battle/Moments/vs as echo2 scale 84 turn -8
    show 16+16
    scale 16:100 26:230 out
    opacity 16:50 26:0
  picture Battle/Moments/vs as echo1 scale 84 turn -8
    show 14+18
    scale 14:100 22:180 out
    opacity 14:70 22:0
  picture Battle/Moments/vs as label_vs scale 84 turn -8
    slam 12+5
