# 小さな褒め声: who first heard the old smith's praise.
Bgm drn_enchant_weapon_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg forge for 0.8
Shake 12 for 0.5
roshinsai angry『ばかもん！　鉄が寒がっとる！』
tetsumaru sad「親方の雷は、三里先まで届くのに。/褒められたこと、一度もないや。」
CharacterOff roshinsai
tosuke smile laugh「褒めてるさ。毎晩な。/嘘だと思うなら、今夜、炉の裏で寝てみな。」
StopBgm for 1
CharacterOff
GrayOutBG true
Se se_story_fire
夜ふけ。大きな影が炉の前にしゃがみ、/炭をひとつ、そっと足した。
Bgm drn_story_looped
roshinsai closed「……今日の坊主の、七打ち目。/あれは、よかった。聞いたか。」
ぱち、と火が答えた。
roshinsai「わしは昔、弟子を褒めた。翌日そいつは/得意になって合戦へ出て、それきりよ。」
roshinsai sad「じゃから、おまえにだけ言う。/あれは、わしより上手になる。」
百年の火が絶えないのは、/毎晩、よい話を聞かされるからだという。
GrayOutBG false
Bgm drn_enchant_weapon_looped
CharacterOff
Se se_hammer
roshinsai angry『なんじゃ、その赤い目は！　寝不足か！』
tetsumaru smile「煙だい。……親方、七打ち目、見ててよ。」
roshinsai closed「…………ばかもん。」
LastTextPrev
三寸先にも届かない、小さな声だった。
FadeOut black for 0.8
