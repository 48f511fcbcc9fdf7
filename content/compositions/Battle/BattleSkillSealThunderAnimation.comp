# A sealed card crackles now and then.
size 180,200
cut 0+225 loop

picture Battle/eff_spark_d01 as bolt1 at 69,60 scale 86,86 turn 24
  show 0+1 4+1 20+1 24+1 63+1 67+1 83+1 87+1 95+1 99+1 115+1 119+1 144+1 148+1 164+1 168+1
picture Battle/eff_spark_d02 as bolt2 at 83,90 scale -86,86 turn -24
  show 1+1 5+1 21+1 25+1 64+1 68+1 84+1 88+1 96+1 100+1 116+1 120+1 145+1 149+1 165+1 169+1
picture Battle/eff_spark_d03 as bolt3 at 97,120 scale 86,86 turn 24
  show 2+1 6+1 22+1 26+1 65+1 69+1 85+1 89+1 97+1 101+1 117+1 121+1 146+1 150+1 166+1 170+1
picture Battle/eff_spark_d04 as bolt4 at 111,150 scale -86,86 turn -24
  show 3+1 7+1 23+1 27+1 66+1 70+1 86+1 90+1 98+1 102+1 118+1 122+1 147+1 151+1 167+1 171+1
