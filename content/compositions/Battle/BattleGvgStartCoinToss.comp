# The coin spins, and rests on the side that begins.
size 260,260
cut 0+120
sound 0 se_battle_start_coin
play Battle/BattleGvgStartCoinTossComposition1 as spin
  show 0+32
group rest
  show 32+88
  scale 32:80 36:116 out 40:100 soft
  picture Battle/thum_eff as shine scale 120
    pop 34+8
    spin 0+120 180
  picture Battle/coin_red as layer4_coin_red_png
  picture Battle/Particles/spark as spark1 at -58,-50
    pop 38+6
    opacity 56:100 62:0
  picture Battle/Particles/spark as spark2 at 62,-30 scale 80
    pop 42+6
    opacity 60:100 66:0
  picture Battle/Particles/spark as spark3 at 34,60 scale 90
    pop 46+6
    opacity 64:100 70:0
