# A spark.
size 120,120
cut 0+10 loop

picture Battle/eff_spark01 as spark1
  show 0+2
picture Battle/eff_spark02 as spark2 opacity 50
  show 2+1
picture Battle/eff_spark03 as spark3
  show 3+2
picture Battle/eff_spark04 as spark4 opacity 50
  show 5+1
picture Battle/eff_spark05 as spark5
  show 6+2
picture Battle/eff_spark06 as spark6
  show 8+2
