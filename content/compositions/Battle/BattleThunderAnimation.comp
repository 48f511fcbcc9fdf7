# A bolt that strikes anew every two frames, with its foot on the ground.
size 240,460
cut 0+8 loop
film Battle/Strikes/bolt_1..4 every 2
