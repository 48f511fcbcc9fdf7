# A turn of the coin: a face, its edge, the other face, its edge.
size 170,170
cut 0+8 loop
play Battle/BattleGvgStartCoinTossComposition2 as front
  show 0+1 8+1
play Battle/BattleGvgStartCoinTossComposition3 as back
  show 4+1
picture Battle/coin_side05 as side05
  show 1+1 5+1
picture Battle/coin_side03 as side03
  show 2+1 6+1
picture Battle/coin_side01 as side01
  show 3+1 7+1
