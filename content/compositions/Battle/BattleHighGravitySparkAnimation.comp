# A spark that crawls about.
size 200,110
cut 0+9 loop
picture Battle/eff_spark_d01
  show 0+2
picture Battle/eff_spark_d02
  show 2+1
picture Battle/eff_spark_d03
  show 3+2
picture Battle/eff_spark_d04
  show 5+1
picture Battle/eff_spark_d05
  show 6+2
picture Battle/eff_spark_d06
  show 8+1
