# 朝寝坊: the princess oversleeps, and morning is late all over the land.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg night for 0.8
辰の刻になっても、星が出ていた。/天華が、起きてこないのである。
kosho angry「姫。鶏が困っております。/国じゅうの洗濯物も、困っております。」
tenge closed「……天華は、ただいま眠っております。」
kosho「お返事が、はっきりしすぎです。」
tenge sad「……ふもとの、箔屋のおばあさま。/お医者が、朝までは保たぬと申しました。」
tenge sad「息子さんが、いま峠を走っています。/ですから、わたくしは眠いのです。とても。」
kosho closed「…………。」
kosho「第一条。朝は、姫の目覚めをもって始まる。/……お休みなら、いたしかたありません。」

CharacterOff
Bg pass for 0.8
GrayOutBG true
Se se_story_steps
その夜は、二刻ぶん長かった。/文句を言う者は、なぜかひとりもいなかった。
hayate smile「着いたよ！　いま、手を握ってる！」
CharacterOff
GrayOutBG false
Se se_story_chime
BgEvent tenge_dawn for 1.4
Wait for 2
姫は、いちばん柔らかい箔を選んで、/そっと東の空に貼った。
BgEventOff for 0.5
Bg dawn for 0.8
LastTextPrev
tenge smile「おはようございます。/……また、寝坊をいたしました。」
FadeOut black for 0.8
