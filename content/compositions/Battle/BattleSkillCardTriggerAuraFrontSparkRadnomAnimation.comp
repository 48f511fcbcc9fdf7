# Sparks at two corners.
size 190,250
cut 0+19 loop

play Battle/BattleSkillCardTriggerAuraFrontSparkBlinkAnimation as spark1 at 30,40 scale 80
  show 0+9
play Battle/BattleSkillCardTriggerAuraFrontSparkBlinkAnimation as spark2 at 150,210 scale -90,90
  show 9+10
