# Sparks gather around the card.
cut 0+180

play Cards/SkillCardEffectSparkSingleAeAnimation as layer1_spark2 scale -100,100
  show 120+60
play Cards/SkillCardEffectSparkSingleAeAnimation as layer2_spark2 turn 90
  show 90+90
play Cards/SkillCardEffectSparkSingleAeAnimation as layer3_spark2 scale 100,-100
  show 30+150
play Cards/SkillCardEffectSparkSingleAeAnimation as layer4_spark2
