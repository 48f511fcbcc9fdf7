# Two teams and a coin: it shows who begins.
cut 0+189
sound 0 se_battle_vs

group leftRoot
  move 184:0,0 189:-1300,0 in
  plain #3A2F8C as leftColorderBackground at -430,0 size 860,900 turn 8
  slot fireLeft at -300,-60
  picture Battle/embrem_l_black as layer22_embrem_l_black_png at -300,-60 scale 86
    scale 0:118 37:118 40:100 in
  picture Battle/name_base as leftNameBase at -300,112 scale 96
  text "" as leftTeamName style menu at -300,108 scale 120
  group leftCharacters at -300,300
    move 33:-700,0 40:0,0 out
    slot leftCharacter1 at -150,0
    slot leftCharacter2 at 0,0
    slot leftCharacter3 at 150,0
group rightRoot
  move 184:0,0 189:1300,0 in
  plain #8C1F3F as rightColorderBackground at 430,0 size 860,900 turn 8
  slot fireRight at 300,-60
  picture Battle/embrem_l_red as layer25_embrem_l_red_png at 300,-60 scale 86
    scale 0:118 37:118 40:100 in
  picture Battle/name_base as rightNameBase at 300,112 scale 96
  text "" as rightTeamName style menu at 300,108 scale 120
  group rightCharacters at 300,300
    move 33:700,0 40:0,0 out
    slot rightCharacter1 at -150,0
    slot rightCharacter2 at 0,0
    slot rightCharacter3 at 150,0
group vs at 568,250
  show 20+169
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
  opacity 184:100 189:0
plain #fff as white size 2400,1400
  flash 40+14
plain #16121C as dark size 2400,1400
  opacity 0:0 49:0 55:62 82:62 89:0
group coinLeftFirst at 568,320
  show 40+149
  move 43:0,620 55:0,-120 out 63:0,0 in 67:0,-34 out 71:0,0 in 101:0,0 109:-470,-250 soft 184:-470,-250 189:-1300,-250 in
  scale 101:100 109:46
group coinRightFirst at 568,320
  show 40+149
  move 43:0,620 55:0,-120 out 63:0,0 in 67:0,-34 out 71:0,0 in 101:0,0 109:470,-250 soft 184:470,-250 189:1300,-250 in
  scale 101:100 109:46
picture Battle/label_turnaction_1st as layer2_label_turnaction_2nd_png at 568,320
  show 87+102
  scale 87:300 91:100 in 93:108 96:100
  move 119:0,0 124:-300,-236 soft 184:-300,-236 189:-1300,-236 in
picture Battle/label_turnaction_2nd as layer3_label_turnaction_1st_png at 568,320
  show 119+70
  scale 119:0 122:100
  move 119:0,0 124:300,-236 soft 184:300,-236 189:1300,-236 in
group condition at 568,560
  show 120+69
  move 120:0,260 123:0,0 out 180:0,0 184:0,260 in
  picture Battle/victoryconditions_ttl as layer4_victoryconditions_ttl_png at 0,-34 scale 70
  text "先に３人ノックアウトする" as layer5 style menu at 0,30
group challenge at 568,120
  show 130+54
  pop 130+8
  picture Battle/Particles/burst as challenge_png scale 130 color #E71858
  text "挑戦" as challengeText style menu
