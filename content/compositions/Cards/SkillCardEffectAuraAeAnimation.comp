# Flames all around: three drawings, then the same ones mirrored, a frame each.
cut 0+6 loop

picture Battle/eff_card_aura01 as layer1_eff_aura01_png
  show 0+1
picture Battle/eff_card_aura02 as layer2_eff_aura02_png
  show 1+1
picture Battle/eff_card_aura03 as layer3_eff_aura03_png
  show 2+1
picture Battle/eff_card_aura01 as layer4_eff_aura01_png scale -100,100
  show 3+1
picture Battle/eff_card_aura02 as layer5_eff_aura02_png scale -100,100
  show 4+1
picture Battle/eff_card_aura03 as layer6_eff_aura03_png scale -100,100
  show 5+2
