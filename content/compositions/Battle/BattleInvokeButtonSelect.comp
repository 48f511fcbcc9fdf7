# The mark waits.
size 180,180
cut 0+20 loop

picture Battle/btn_target_red as target
  scale 0:100 10:92 soft 20:100 soft
