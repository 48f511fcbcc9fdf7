# And let go!
size 1136,640
cut 0+42 loop 12+30

picture arrow at 352,530 scale 100,-100
  move 0:0,40 12:0,-30 out 27:0,10 soft 42:0,-30 soft
picture Gacha/Words/pull as pull at 862,500 turn -5
  show 0+4
picture Gacha/Words/release as echo_1 at 862,500 turn -5
  show 12+16
  scale 12:100 28:140 out
  opacity 12:45 28:0
picture Gacha/Words/release as echo_2 at 862,500 turn -5
  show 18+16
  scale 18:100 34:152 out
  opacity 18:45 34:0
picture Gacha/Words/release as echo_3 at 862,500 turn -5
  show 24+16
  scale 24:100 40:164 out
  opacity 24:45 40:0
picture Gacha/Words/release as release at 862,500 turn -5
  show 4
  scale 4:160 8:94 in 11:100 out
