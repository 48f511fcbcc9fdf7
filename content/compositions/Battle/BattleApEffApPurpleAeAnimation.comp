# A short bubbling.
size 128,128
cut 0+14

film Battle/hit_poison_01..06 every 2
  show 0+12
