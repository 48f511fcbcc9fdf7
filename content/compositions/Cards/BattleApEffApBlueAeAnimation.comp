# The badge of a card that waits for something.
cut on 0+30 loop
cut off 29+1 loop

picture Widgets/Cards/Face/cost_blue as badge
  scale 0:100 6:110 out 14:100 soft 30:100
