# Waits for the others.
size 180,180
cut 0+161 loop 0+108

picture Battle/btm_chain_gauge as wave
  scale 0:100 32:136 out 54:136 loop
  opacity 0:90 32:0 54:0 loop
picture Battle/btm_chain_base as base
  scale 0:100 27:104 soft 54:100 soft loop
picture Battle/btm_chain_gauge as gauge
picture Battle/btm_chain_Ready_label as label at 90,122 scale 82
  scale 0:100 27:110 soft 54:100 soft loop
