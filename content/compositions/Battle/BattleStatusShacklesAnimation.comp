# Chains snap around the legs, then rattle now and then.
size 160,120
cut 0+16 -> hold
cut hold 16+90 loop
picture Battle/Strikes/shackles as chains at 80,60
  scale 0:160 5:92 out 8:104 11:100
  opacity 0:0 3:100
  shake 56+10 5
picture Battle/Particles/ring as ring at 80,60 scale 60
  scale 3:60 12:190 out
  opacity 0:0 3:90 12:0 16:0
