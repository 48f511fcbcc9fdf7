# The parts rush together and give way to the treasure, which moves aside for its name.
cut start 0+105
cut skip 46+59
cut end 103+2
sound 15 se_skillcard_item_gathered
sound 27 se_collection_finish
sound 46 jingle_item_making

plain #16121C as shade size 1700,900
  show 6+99
  opacity 6:0 13:65
picture band at 568,320
  show 6+99
  opacity 6:0 9:100
  scale 6:100,10 13:100,10 15:100,100 out
group treasure at 568,320
  show 15+90
  move 43:0,0 47:-290,0 out
  picture Gear/shine as light scale 130
    scale 15:60 23:60 28:100 out
    turn 15:0 74:180
  picture Widgets/Shapes/circle as glow size 262,262 color #FFF6C8
    scale 15:60 23:60 28:100 out
  slot assembled
    scale 15:60 23:60 25:112 28:100 out
    opacity 15:0 23:0 25:100
slot part0 at 250,254
  show 15+12
  move 15:-508,-105 21:0,0 out 25:0,0 27:318,66 in
  scale 15:70 21:100 back 25:100 27:50
  opacity 25:100 27:0
slot part1 at 372,452
  show 15+12
  move 15:-313,211 21:0,0 out 25:0,0 27:196,-132 in
  scale 15:70 21:100 back 25:100 27:50
  opacity 25:100 27:0
slot part2 at 868,428
  show 15+12
  move 15:480,172 21:0,0 out 25:0,0 27:-300,-108 in
  scale 15:70 21:100 back 25:100 27:50
  opacity 25:100 27:0
slot part3 at 886,228
  show 15+12
  move 15:508,-147 21:0,0 out 25:0,0 27:-318,92 in
  scale 15:70 21:100 back 25:100 27:50
  opacity 25:100 27:0
slot part4 at 576,148
  show 15+12
  move 15:12,-275 21:0,0 out 25:0,0 27:-8,172 in
  scale 15:70 21:100 back 25:100 27:50
  opacity 25:100 27:0
plain #FFFFFF as flash size 1700,900
  show 23+8
  flash 23+8
picture keeper at 970,281
  show 46+59
  sweep 50 right
picture done at 646,262 turn -3
  show 46+59
  sweep 48 right
slot nameplate at 622,424
  show 46+59
  sweep 46 right
