# 右足の鬼: seventy imps quarrel over who is the right foot, and one of them has seen something.
Bgm drn_home_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg burnt for 0.8
Particle ash
関へつづく道のまんなかで、/朱鬼が転んでいた。今日で三度目だという。
shuki『だから、右足はおれだと言っただろう！』
左ひざ「きのうもおまえだった！　ずるいぞ！」
hayate smile「毎度どうも、飛脚です。仲裁の文だよ。/ええと、宛名は……『右足さま』。」
Se se_roar
Shake 16 for 0.8
shuki『おれだ！　おれだ！　おれだ！』
hayate sad shake「七十匹いっぺんに手を出すなって。/……なんで、そんなに右足がいいのさ。」
Bgm drn_story_looped
shuki「……右足は、先に出る。/先に出たやつが、飴をもらえる。」
SepiaBG true
Bg gate for 0.8
門番は、小鬼にも飴をくれた。/ただし一度に、ひとつだけ。
SepiaBG false
Bg burnt for 0.8
shuki「でも、黒い封の文が来た朝から、/門番は、おれたちの顔を見ない。」
hayate「黒い封？　……おれ、そんなの運んでない。」
hayate smile lean「よし、こうしよう。門が開いたら、/おれが七十個、もらってきてやる。」
shuki「……左足のぶんも？」
TweenShowMessageWindow hayate MoveBy "time=0.3 x=-30 y=0"
hayate smile nod「尻のぶんもだ。だから道をあけな。」
Se se_down
Shake 10 for 0.5
LastTextPrev
朱鬼は両足をいっしょに出し、/四度目の尻もちをついて、道をあけた。
FadeOut black for 0.8
