# Two teams and a coin: it shows who begins.
cut 0+189
sound 0 se_battle_vs

group rightRoot at 568,320
  move 184:0,0 189:1500,0 in
  picture Battle/Moments/side_right as rightColorderBackground at 336,0
  slot fireRight at 296,150
  picture Battle/embrem_l_red as layer25_embrem_l_red_png at 296,-102 size 236,236
    scale 0:118 37:118 40:100 in
  picture Battle/Moments/name as layer20_name_base_png at 410,-6
  group layer16_name at 428,-9
    text "" as rightTeamName style menu
  group layer17_label at 300,-41
    picture Widgets/Plates/ribbon_blue
    text "" as rightFactionName style counterPaper
  slot rightCharacter3 at 475,112
    move 16:420,0 20:-20,0 out 22:0,0
  slot rightCharacter2 at 327,112
    move 10:420,0 14:-20,0 out 16:0,0
  slot rightCharacter1 at 170,101 scale 108
    move 4:420,0 8:-20,0 out 10:0,0
group leftRoot at 568,320
  move 184:0,0 189:-1500,0 in
  picture Battle/Moments/side_left as leftColorderBackground at -340,0
  picture Battle/Moments/seam at -3,0
  slot fireLeft at -296,150
  picture Battle/embrem_l_black as layer22_embrem_l_black_png at -296,-102 size 236,236
    scale 0:118 37:118 40:100 in
  picture Battle/Moments/name as layer19_name_base_png at -404,-6
  group layer15_name at -418,-9
    text "" as leftTeamName style menu
  group layer18_label at -300,-41
    picture Widgets/Plates/ribbon_red
    text "" as leftFactionName style counterPaper
  slot leftCharacter3 at -471,112
    move 16:-420,0 20:20,0 out 22:0,0
  slot leftCharacter2 at -323,112
    move 10:-420,0 14:20,0 out 16:0,0
  slot leftCharacter1 at -164,101 scale 108
    move 4:-420,0 8:20,0 out 10:0,0
group vs at 570,212
  show 20+169
  opacity 184:100 189:0
  picture Battle/Moments/vs_burst as burst
    scale 22:0 26:112 out 29:100
    turn 22:0 189:17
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
  flash 40+14
plain #16121C as dark size 2400,1400
  opacity 0:0 49:0 55:62 82:62 89:0
group coinLeftFirst at 568,320
  show 40+149
  move 43:0,620 55:0,-120 out 63:0,0 in 67:0,-34 out 71:0,0 in 101:0,0 109:-318,-260 soft 184:-318,-260 189:-1500,-260 in
  scale 101:100 109:46
group coinRightFirst at 568,320
  show 40+149
  move 43:0,620 55:0,-120 out 63:0,0 in 67:0,-34 out 71:0,0 in 101:0,0 109:318,-260 soft 184:318,-260 189:1500,-260 in
  scale 101:100 109:46
picture Battle/Moments/first as layer2_label_turnaction_2nd_png at 568,320
  show 87+102
  scale 87:400 91:170 in 93:184 96:170 119:170 124:100
  move 119:0,0 124:-454,-261 soft 184:-454,-261 189:-1500,-261 in
picture Battle/Moments/second as layer3_label_turnaction_1st_png at 568,320
  show 119+70
  scale 119:0 122:100
  move 119:0,0 124:458,-261 soft 184:458,-261 189:1500,-261 in
group layer4_victoryconditions at 576,586
  show 120+69
  move 120:0,260 123:0,0 out 180:0,0 184:0,260 in
  group conditionBody
    picture Battle/Moments/condition as layer4_victoryconditions_ttl_png
    picture Battle/Moments/condition_text as layer5_condition at 0,6
      pop 124+5
group challenge at 570,66
  show 130+54
  opacity 180:100 184:0
  picture Battle/Moments/challenge as challenge_png
    pop 130+8
  picture Battle/Moments/glint_paper as challenge_kira_png at 66,-40 scale 160
    pop 132+5
    opacity 137:100 146:0
