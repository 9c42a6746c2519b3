# Before the first fight: a road that ends in blank paper.
Bg road for 0.8
気がつくと、道のまんなかに立っていた。
前は、白い。霧ではない。紙の、白さだ。
suzuri sad
fudeno sad start voice 39998000801「これ、それ以上行くでない！/道が、もう描かれておらんのじゃ！」
suzuri sad「……！」
CharacterOff
Bg gate for 0.6
Shake 10 for 0.5
homura angry start voice 31075000101『伏せろ！　関の墨が、起きる！』
homura voice 31075001101「見ない顔だな。武器は持てるか？/持てるなら、右を頼む。左は私だ。」
fudeno sad shake voice 39998000901「無茶を言うでない、ほむら！」
homura smile lean voice 31075001001「無茶は、先に言った者の勝ちだ。/——行くぞ！」
CharacterOff
BgOff for 0.4
