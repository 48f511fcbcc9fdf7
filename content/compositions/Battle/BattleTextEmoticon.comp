# A balloon with a text, as wide as it needs to be.
size 250,190
cut 47+80
group layer4_emo_balloon_png
  pop 47+10
  opacity 119:100 127:0
  picture Battle/emo_balloon as balloon
  text "" as label style menu color #16121C at 0,-10
