# Sparks run about a card that is being used.
size 190,250
cut 0+180 loop

play Battle/BattleSkillCardTriggerAuraFrontSparkRadnomAnimation as sparks1
  show 0+60 120+60
play Battle/BattleSkillCardTriggerAuraFrontSparkRadnomAnimation as sparks2 scale -100,100
  show 40+90
