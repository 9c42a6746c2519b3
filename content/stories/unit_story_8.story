# 七番目の藍: six vats, and a colour that none of them holds.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg river for 0.8
染め場の甕は六つ。甕のぞきから、留紺まで。/この六つで、出せない青はない。
migiwa「でも、帳面には七つ目がある。/『七番、お代は要らず』。……あやしい。」
ai smile「見たいですか。では、そこの洗い物を。」
Se se_story_wave
渡されたのは、合戦で使った包帯だった。/汀は日暮れまで、一本ずつすすいだ。

CharacterOff
Bg dusk for 0.8
migiwa sad「つかれた。……七番目は？」
ai「いま、あなたの指に。」
migiwa normal start「あ。爪のきわが、うっすら青い。」
ai「包帯は藍で染めます。傷が膿まないように。/洗えば少しずつ、洗う人に移る。」
Sepia true
ai closed「母の手も、その色でした。/熱を出すと、額に青い手が来るんです。」
ai sad「同じ色を出したくて、十年、甕を混ぜて。/あきらめた日に、自分の手を見ました。」
Sepia false
migiwa「……これ、落ちる？」
ai「三日で。続ければ、落ちなくなります。」
migiwa closed「占いによると、明日も洗い物が出る。」
LastTextPrev
ai smile nod「それは、当たりますね。」
FadeOut black for 0.8
