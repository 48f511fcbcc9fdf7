# Sirens, a glimpse of somebody large, and a name.
cut start 30+131
cut end 155+6
sound 30 se_boss_warning
sound 75 se_boss_appear

group all
  opacity 155:100 161:0
  plain #16121C as black size 2400,1400
    opacity 30:0 36:70
  group warning
    opacity 30:0 33:100 66:100 72:0
    picture Battle/boss_warning as upper at -130,-180
      move 30:120,0 72:-260,0
    picture Battle/boss_warning as upper2 at 1006,-180
      move 30:120,0 72:-260,0
    picture Battle/boss_warning as lower at 130,180
      move 30:-120,0 72:260,0
    picture Battle/boss_warning as lower2 at -1006,180
      move 30:-120,0 72:260,0
    picture Battle/Particles/burst as sign scale 210 color #FFD21F
      pulse 30+12 16
    picture Battle/emo_01_img_chance03 as mark scale 130
      pulse 30+12 16
  picture Battle/boss_eff01 as rays scale 170
    show 71+90
    turn 71:0 161:46
    scale 71:40 79:100 out
  slot glimpse1 at -250,440 scale 110
    show 65+10
    move 65:-60,0 75:0,0 out
  slot glimpse2 at 250,440 scale -120,120
    show 70+8
    move 70:60,0 78:0,0 out
  slot boss at 0,420 scale 106
    show 75+86
    scale 75:150 81:100 out 161:104
    shake 79+10 10
  picture Battle/boss_text_base as base at 0,190 scale 112,74
    sweep 88+7 right
  picture Battle/boss_text_boss as title at -260,120 scale 74 turn -4
    slam 75+10
  group name at 0,206
    show 95+66
    text "" as bossNameText style menu scale 190
      sweep 95+6 left
plain #fff as white size 2400,1400
  flash 75+7
