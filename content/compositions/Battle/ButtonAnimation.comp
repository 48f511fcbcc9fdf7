# Any button gives way under the finger. Its scale is that of the button itself.
size 100,100
cut tap 30+7
cut down 89+3
cut up 104+6

group button
  scale 0:100 30:100 32:88 out 35:106 37:100 89:100 91:90 out 92:90 104:90 107:106 out 110:100
