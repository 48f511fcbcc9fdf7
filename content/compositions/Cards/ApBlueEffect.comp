cut on 0+30 loop
cut off 29+1 loop

picture Battle/skill_icon_sp_ap_eff as ring scale 30
  scale 0:60 30:150 out
  opacity 0:0 4:90 30:0
