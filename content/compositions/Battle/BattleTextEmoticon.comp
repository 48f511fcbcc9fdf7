# A balloon with a text, as wide as it needs to be.
size 250,190
cut 47+80
group all scale 80
  pop 47+10
  opacity 119:100 127:0
  slot balloon
