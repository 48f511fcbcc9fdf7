# Two factions before a war of the day.
cut 0+80
sound 14 se_battle_vs

group leftRoot
  move 75:0,0 80:-1300,0 in
  plain #3A2F8C as leftColorderBackground at -430,0 size 860,900 turn 8
  slot fireLeft at -300,-60
  picture Battle/embrem_l_black as layer22_embrem_l_black_png at -300,-60 scale 86
    scale 0:118 37:118 40:100 in
  picture Battle/name_base as leftNameBase at -300,112 scale 96
  text "" as leftTeamName style menu at -300,108 scale 120
  group leftLeaders at -300,300
    move 33:-700,0 40:0,0 out
    slot friendSubLeader at -150,0
    slot friendLeader at 150,0
group rightRoot
  move 75:0,0 80:1300,0 in
  plain #8C1F3F as rightColorderBackground at 430,0 size 860,900 turn 8
  slot fireRight at 300,-60
  picture Battle/embrem_l_red as layer25_embrem_l_red_png at 300,-60 scale 86
    scale 0:118 37:118 40:100 in
  picture Battle/name_base as rightNameBase at 300,112 scale 96
  text "" as rightTeamName style menu at 300,108 scale 120
  group rightLeaders at 300,300
    move 33:700,0 40:0,0 out
    slot enemyLeader at -150,0
    slot enemySubLeader at 150,0
group vs at 568,250
  show 20+60
  picture Battle/label_vs as echo2
    show 24+8
    scale 24:100 32:230 out
    opacity 24:50 32:0
  picture Battle/label_vs as echo1
    show 22+8
    scale 22:100 30:180 out
    opacity 22:70 30:0
  picture Battle/label_vs as layer14_label_vs_png
    slam 20+9
  opacity 75:100 80:0
plain #fff as white size 2400,1400
  flash 40+12
