# The badge behind the cost of a card that can be paid: it pulses once a second.
cut on 0+30 loop
cut off 29+1 loop

picture Battle/skill_icon_ap_eff as skill_icon_ap_eff scale 30
  scale 0:60 30:150 out
  opacity 0:0 4:90 30:0
picture Widgets/Cards/Face/cost as skill_icon_ap
  scale 0:100 6:112 out 14:100 soft 30:100
picture Widgets/Cards/Face/cost_mask as skill_icon_ap_mask
  opacity 0:60 12:0 30:0
