# The minutes that are left of a war, before flames that never rest.
size 360,140
cut 0+540 loop

film App/Title/flames_1..6 every 3 scale 27,38 anchor bottom at 176,70
picture Widgets/Plates/strip_name as plate size 330,84 at 180,86
text "抗争終了まで" as title style label at 180,62
  opacity 0:100 20:55 40:100 loop
slot minutes at 166,98
text "分" as unit style label at 226,98
