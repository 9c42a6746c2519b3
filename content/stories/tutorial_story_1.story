# Before the first fight: a road that ends in blank paper, and somebody who begins to fade with it.
Bg road for 0.8
気がつくと、道のまんなかに立っていた。
Bg paper for 0.8
道の先が白い。霧ではない。紙の白さだ。/自分の手まで、ふちから白くなっていく。
suzuri sad
fudeno sad start voice 39998000801「これ、それ以上行くでない！/道が、もう描かれておらんのじゃ！」
suzuri sad「……！」
CharacterOff
Bg gate for 0.6
袖を引かれるまま、関まで戻ると——
Shake 10 for 0.5
homura angry start voice 31075000101『伏せろ！　関の墨が、起きる！』
homura voice 31075001101「見ない顔だな。立つのがやっとか。/なら、目だけ貸せ。」
homura normal lean「槍は私、弓は藍。/どこを狙うかは、おまえが言え。」
fudeno sad shake voice 39998000901「無茶を言うでない、ほむら！」
homura smile lean voice 31075001201「無茶は、先に言った者の勝ちだ。/——行くぞ！」
CharacterOff
BgOff for 0.4
