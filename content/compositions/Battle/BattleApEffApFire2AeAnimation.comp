# A short flame.
size 128,160
cut 0+14

film Battle/ap_fire01..06 every 2 scale -100,100
  show 0+12
