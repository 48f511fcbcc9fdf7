# The way in: the whole country, a town by the sea, its five quarters.
cut 0+1800

plain #16121C as box size 2400,1400
  show 0+130
  opacity 118:100 129:0
# The sea goes on to both sides, for windows wider than the design.
plain #241C4A as sea size 2400,1400
  show 0+62
  opacity 0:0 10:100 54:100 62:0
picture App/Opening/country as country
  show 0+62
  scale 0:104 30:112 soft 62:620 in
  move 30:0,0 62:-515,-893 in
  opacity 0:0 10:100 54:100 62:0
picture App/Opening/marker as marker anchor 0.45,0.91 at 661,483
  show 16+32
  slam 16
picture App/Opening/caption_town as city at 858,440
  show 24+22
  sweep 24 right
picture Home/city as factions scale 130
  show 54+76
  scale 54:200 118:62 out
  opacity 54:0 62:100 118:100 129:0
picture App/Opening/caption_alley as words at 568,540
  show 78+50
  sweep 78 left
  opacity 118:100 127:0
