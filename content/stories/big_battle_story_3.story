# 主を待つ鎧: an empty armour knows a hundred footsteps, and none is its master's.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg night for 0.8
Se se_story_steps
夜ごと、城あとを鎧が歩く。/中には、誰もいない。
armour「……九十八。行商の足。/九十九。鹿。百。……雨。」
homura angry「斬るしかないか。藍、下がっていろ。」
ai closed「いいえ。あなたの足音は、もう四番目に/入っています。『うるさい』のところに。」
CharacterOff
StopBgm for 1
MessageWindowBG false
ai closed
藍は下駄を脱ぎ、濡れた布を運ぶときの/歩き方で、ゆっくりと近づいた。
MessageWindowBG true
armour「……静かな足。百一番目。/主か。主で、あられるか。」
うなずけば、鎧は眠っただろう。
ai sad shake「……いいえ。染め物屋です。」
Bgm drn_story_looped
ai「嘘の色は、あとで落ちますから。/あなたの主の話を、聞かせてください。」
Sepia true
armour「主は、白紙の道へ描き足しに行かれた。/重いからと、わしを脱いで。」
armour「『戻るまで頼む』と、鉄門にも言われた。/……四十年も、前のことだ。」
Sepia false
ai「緒が、切れかけていますね。/待つにしても、これでは肩が凝ります。」
Se se_story_paper
藍は自分の襷をほどき、鎧の肩に結んだ。
LastTextPrev
armour「……百一番目は、覚えておく。/主の次に、よい足音だ。」
FadeOut black for 0.8
