# The blaze behind a card that is being used.
size 190,276
cut 0+6 loop

picture Battle/eff_aura01 as aura1
  show 0+1
picture Battle/eff_aura02 as aura2
  show 1+1
picture Battle/eff_aura03 as aura3
  show 2+1
picture Battle/eff_aura01 as aura4 scale -100,100
  show 3+1
picture Battle/eff_aura02 as aura5 scale -100,100
  show 4+1
picture Battle/eff_aura03 as aura6 scale -100,100
  show 5+1
