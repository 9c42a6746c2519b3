# 緋の外套: the cloak comes back from the fire, and she lets others wait for her.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg burnt for 0.8
Particle ash
村がひとつ焼けた夜、ほむらは最後に戻った。/外套を、着ていなかった。
homura sad「子どもにかぶせて、走らせました。/帰らなかった先輩の、形見でしたが。」
higoromo「惜しいかい。」
homura closed「……軽くて、困ります。/あの重さのおかげで、立っていたようです。」
ParticleOff ash

CharacterOff
Bg room for 0.8
七日たって、包みが届いた。/焼け穴だらけの外套に、継ぎが当たっている。
ai「村じゅうの端切れです。産着に、前掛け。/染め直しは、わたしが。」
homura「前より、赤いな。血の色は、嫌いなんだが。」
ai smile「東を向いて染めました。/血ではなく、朝の色です。」
StopBgm for 0.6
Se se_transform
BgEvent homura_awake for 0.9
Wait for 2
袖を通すと、大勢の手に/背を押されたような気がした。
BgEventOff for 0.5
Bgm drn_result_looped
Bg morning for 0.8
homura2 smile「行ってくる。……ああ、それから。」
homura2「今夜は、誰か戸口で数えていてくれ。/私も、数に入れてな。」
LastTextPrev
その晩の飯は、鉄丸が炊いた。/戸口が気になって、みごとに焦がした。
FadeOut black for 0.8
