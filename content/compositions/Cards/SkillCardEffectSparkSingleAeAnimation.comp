# Four sparks, one after the other.
cut 0+20

play Cards/SkillCardEffectSparkPartsAeAnimation as layer1_spark at 620,250 turn 30
  show 9+9
play Cards/SkillCardEffectSparkPartsAeAnimation as layer2_spark at 510,390 turn 200
  show 6+9
play Cards/SkillCardEffectSparkPartsAeAnimation as layer3_spark at 515,255 turn -40
  show 3+9
play Cards/SkillCardEffectSparkPartsAeAnimation as layer4_spark at 625,385 turn 130
  show 0+9
