# Two factions before a war of the day.
cut 0+75
cut leave 75+6
sound 14 se_battle_vs

group rightRoot at 568,320
  move 75:0,0 80:1500,0 in
  picture Battle/Moments/side_right as rightColorderBackground at 336,0
  slot fireRight at 296,150
  picture Battle/embrem_l_red as layer25_embrem_l_red_png at 296,-102 size 236,236
    scale 0:118 37:118 40:100 in
  picture Battle/Moments/name as layer20_name_base_png at 410,-6
  group layer16_name at 428,-9
    text "" as rightTeamName style menu
  slot enemySubLeader at 400,112
    move 10:420,0 14:-20,0 out 16:0,0
  slot enemyLeader at 220,101 scale 108
    move 4:420,0 8:-20,0 out 10:0,0
group leftRoot at 568,320
  move 75:0,0 80:-1500,0 in
  picture Battle/Moments/side_left as leftColorderBackground at -340,0
  picture Battle/Moments/seam at -3,0
  slot fireLeft at -296,150
  picture Battle/embrem_l_black as layer22_embrem_l_black_png at -296,-102 size 236,236
    scale 0:118 37:118 40:100 in
  picture Battle/Moments/name as layer19_name_base_png at -404,-6
  group layer15_name at -418,-9
    text "" as leftTeamName style menu
  slot friendSubLeader at -400,112
    move 10:-420,0 14:20,0 out 16:0,0
  slot friendLeader at -220,101 scale 108
    move 4:-420,0 8:20,0 out 10:0,0
group vs at 570,212
  show 20+60
  opacity 75:100 80:0
  picture Battle/Moments/vs_burst as burst
    scale 22:0 26:112 out 29:100
    turn 22:0 80:6
  picture Battle/Moments/vs as echo2 turn -6
    show 24+8
    scale 24:100 32:230 out
    opacity 24:50 32:0
  picture Battle/Moments/vs as echo1 turn -6
    show 22+8
    scale 22:100 30:180 out
    opacity 22:70 30:0
  picture Battle/Moments/vs as layer14_label_vs_png turn -6
    slam 20+5
plain #fff as white size 2400,1400
  flash 40+12
