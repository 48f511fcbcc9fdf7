# The way is not free yet; the ring fills with time.
size 180,180
cut 0+150

picture Battle/btm_move_lock_base as lockBase
picture Battle/btm_move_gauge as gauge
