# The chain is short; the ring fills with every hit.
size 180,180
cut 0+180

picture Battle/btm_chain_lock_base as lockBase
picture Battle/btm_chain_gauge as gauge
picture Battle/btm_chain_label as label at 90,134 scale 84
