# One spark.
cut 0+11

picture Battle/eff_spark01 as layer1_eff_spark01_png scale 70
  show 0+2
picture Battle/eff_spark02 as layer2_eff_spark02_png scale 70
  show 2+1
picture Battle/eff_spark03 as layer3_eff_spark03_png scale 70
  show 3+2
picture Battle/eff_spark04 as layer4_eff_spark04_png scale 70
  show 5+1
picture Battle/eff_spark05 as layer5_eff_spark05_png scale 70
  show 6+2
picture Battle/eff_spark06 as layer6_eff_spark06_png scale 70
  show 8+2
