# Two sides meet.
cut Show 12+20
cut Hide 184+5
group mark
  opacity 184:100 189:0
  scale 184:100 189:150 in
  picture Battle/label_vs as echo2
    show 16+16
    scale 16:100 26:230 out
    opacity 16:50 26:0
  picture Battle/label_vs as echo1
    show 14+18
    scale 14:100 22:180 out
    opacity 14:70 22:0
  picture Battle/label_vs as label_vs
    slam 12+8
plain #fff as white size 2400,1400
  flash 15+8
