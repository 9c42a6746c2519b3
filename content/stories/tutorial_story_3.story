# How somebody becomes stronger: a visit to the training hall.
Bg hall for 0.8
homura「{user_name}。/武将は、戦うだけでは強くならん。」
ai smile nod「ごはんと、稽古と、昼寝。/……稽古のほかは、わたしが見ます。」
homura smile lean voice 31075001301「ここへ来れば、墨玉で鍛えられる。/鍛えた分だけ、絵の線が太くなる。/見ていろ。」
fudeno smile hop voice 39998001001「わしも鍛えたら、太筆になれるかのう！」
suzuri sad「……（首をふる）」
CharacterOff
BgOff for 0.4
