# 素顔: she knows every face under the paint but her own.
Bgm drn_stage_theatre_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg theatre for 0.8
——楽屋。夜の部のあと。/漆、役者の化粧をひとりずつ落としている。
yoimachi smile「ねえ漆。あたしの素顔、どんなだった？」
urushi「申せません。……はい、戻しておきました。」
漆黒座の役者は、役に入ると顔を忘れる。/覚えておいて返すのが、楽屋番の仕事だ。
yoimachi「二十六人ぶん、よく入ること。/で、あんたのは、誰が預かってるの。」
urushi normal start「……わたしの。」
CharacterOff yoimachi
Bgm drn_story_looped
GrayOut true
CameraZoom urushi 1 1.35 0 130
——漆、鏡を見る。/前髪の下に、何があったか思い出せない。
urushi sad「場所が足りなくて、どかしたのでした。/どこへ置いたのだったか。」
CameraZoomOff - 0.6
GrayOut false
kuroko normal nod「…………。」
——黒子、紙の束を差し出す。/二十六枚。どれも、へたな似顔絵。
urushi「笑っている。こちらは、怒っている。/……ぜんぶ、ちがう顔ですが。」
yoimachi smile「化粧を落として、最初に見る顔だもの。/みんな、一枚ずつ預かってるのよ。」
LastTextPrev
urushi closed「……では、もうしばらく、/お預けしておきます。」
FadeOut black for 0.8
