# 初日: the dresser gets a part with a name.
Bgm drn_stage_theatre_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg theatre for 0.8
Se se_story_clappers
gen「娘役が熱を出した。漆、おまえが出よ。/役の名は『おこう』。台詞はひとつ。」
urushi sad shake「わたしは、袖の者です。/名前のある役など、持ったことが。」
gen closed「『おかえりなさい』。それだけだ。」
CharacterOff gen
——漆、百通り稽古する。宵待ふう、玄ふう。/どれも上手で、どれも他人の声。
FadeOut black for 0.5
StopBgm for 0.5
Se se_story_clappers
FadeIn black for 0.5
——初日。戦から戻った男、戸口に立つ。/漆、百通りを、すべて忘れる。
urushi sad「（何も、出てこない。灯りが、熱い）」
Wait SHOW_MESSAGE_WINDOW for 1.4
MessageWindowBG true
gen sad「…………。」
見れば、名優の白粉が汗で浮いている。/ああ疲れている、と、楽屋番の目が思った。
Bgm drn_story_looped
urushi smile「……おかえりなさい。」
毎晩、楽屋の口で言っている声だった。
Se se_story_applause
Wait for 1.2
gen「わしが台詞を忘れたのは、三十年ぶりだ。/いまのは、誰の型だ。」
LastTextPrev
urushi closed「……たぶん、わたしのです。」
FadeOut black for 0.8
