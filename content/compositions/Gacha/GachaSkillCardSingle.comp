# A card turns over: the back goes thin, the face opens, and what is new about it springs up beside it.
size 128,162
cut 0+49
cut end 49+7
cut complete 55+1

picture open_white as ground at 64,81 scale 48
  scale 5:0 9:110 out 11:100 soft 49:100 54:0 in
picture back_super_plane as back at 64,81
  show 0+7
  scale 5:100,100 7:0,100 in
slot face at 64,81
  scale 0:0,100 7:0,100 9:100,100 out
slot fresh at 168,34 scale 81
  scale 14:0 18:125 out 20:100 soft 49:100 53:0 in
slot gauge at 172,152
  opacity 16:0 20:100 49:100 53:0
slot converted at 186,58
  opacity 18:0 20:100 49:100 53:0
