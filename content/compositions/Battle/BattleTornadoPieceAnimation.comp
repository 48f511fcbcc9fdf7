# What the wind has torn off.
size 120,120
cut 0+10 loop
picture Battle/Particles/leaf as leaf scale 90
  show 0+5
picture Battle/Particles/shard as shard turn 40
  show 5+3
picture Battle/Particles/leaf as leaf2 scale -90,90 turn 120
  show 8+2
