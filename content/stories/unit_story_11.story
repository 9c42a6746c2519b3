# 向こう岸: the ferryman has set foot on the other bank three times.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg river for 0.8
Se se_story_wave
sota「じいちゃん、毎日向こうへ行ってるのに、/舟から降りたの、三回だけなの？」
yohei smile nod「一度目は、嫁をもらいに。/二度目は、その嫁に謝りに。」
sota「三回目は？」
yohei closed「……骨を、里の墓へ返しに。」
sota sad「じゃあ、なんで向こうのこと、/なんでも知ってるのさ。」
yohei「客に聞くのよ。坂の柿はなったか、/寺の裏は、日が当たるか、とな。」
yohei sad「降りたら、墓しかない。聞いとるうちは、/あれが向こうで暮らしとる気がしてなあ。」
Se se_land
舟が着いた。草太は飛び降りて、/そのまま、堂々と川下へ歩きだした。
sota smile「寺の裏だね！　おいら、見てきてやる！」
yohei angry start『逆じゃ、逆！　ああもう、待たんか！』

CharacterOff
Bg dusk for 0.8
Particle petals
追いついたときには、寺の裏にいた。/草太の道は、ときどき正しい。
yohei「……なんだ。よう日が当たっとる。」
LastTextPrev
yohei smile「ばあさん、四度目だ。/今日は、なんの用もないんだよ。」
FadeOut black for 0.8
