# 瑠璃: under thirty layers of blue lies a colour that she did not put there.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg river for 0.8
藍には、誰にも見せない布が一枚ある。/ひとり救えないたびに、一度、甕に沈める。
ai sad「三十一度目。……もう、黒と変わりませんね。」
homura「それを、いつまで続けるんだ。」
ai closed「布が、色を吸わなくなるまで。」
Se se_story_wind
Shake 6 for 0.5
川風が、布をさらった。/ほむらより先に、藍が水へ飛びこんでいた。
CharacterOff
Se se_story_wave
流れにもまれて、余った藍が落ちていく。/黒い水が、長い尾を引いて海へ下った。
ai sad start『だめ……！　あの人たちが、落ちてしまう！』
homura「藍。落ちていない。陽に、かざしてみろ。」
StopBgm for 0.6
Se se_story_chime
BgEvent ai_awake for 0.9
Wait for 2
三十一の青が、ひとつも濁らずに透けていた。/夜明け前の空の、いちばん深いところの色。
BgEventOff for 0.5
Bgm drn_story_looped
Bg river for 0.8
ai2「……すすぐのを、忘れていました。/染め物屋のくせに。」
ai2 closed「沈めるだけでは、色にならないのですね。」
homura smile「しまっておくのか。」
LastTextPrev
ai2 smile shake「着ます。みなさんにも、/外の景色を見せてあげないと。」
FadeOut black for 0.8
