# The chain is short; every skill feeds it, and its colour rises.
size 180,180
cut 0+180

picture Battle/btm_chain_lock_base as lockBase
picture Battle/Hand/surface as surface scale 78
picture Battle/btm_chain_base as fill
picture Battle/btm_chain_label as label at 90,122 scale 84
