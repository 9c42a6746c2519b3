# 四十年目の朝: the hammer falls, and a letter reaches the one it was written to.
Bgm drn_castle_battle_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg gate for 0.8
GrayOutBG true
Particle ink_rain
tetsumon『通さぬ！　門を開ければ、/あの方が帰らぬことになる！』
TweenShowMessageWindow tetsumon MoveBy "time=0.3 x=-70"
homura angry start『帰らぬ人のために、/来る子どもを締め出すのか！』
Se se_swing_lance
FadeOut white for 0.1
Se se_break
StopBgm for 0.2
ParticleOff ink_rain
GrayOutBG false
FadeIn white for 0.9
大鎚が落ちた。懐から、飴の包みと、/黒い封の文がこぼれた。
Bgm drn_story_looped
CharacterOff homura
tetsumon「……鎧あてじゃ。渡せなんだ。/渡せば、わしも読んだことになる。」
hayate「預かるよ。届けるのが、おれの仕事だ。」
CharacterOff
Se se_story_paper
『道は描けた。長くなりすぎて、戻れない。/もう待つな。ふたりとも、歩いて来い』
armour「……遅い、お便りで。」
Se se_gate_open

CharacterOff
Bg morning for 0.8
Particle petals
CameraZoom BG 1.6 1.25 0 200
門の向こうに、誰も見たことのない道が、/朝日のほうへ、どこまでも続いていた。
CameraZoomOff - 0.8
tetsumon「……ああ、朝か。飴、食うか？」
homura smile「先に粥だ。少し焦げたが。」
LastTextPrev
黒い封の裏には、小さな刷り文字があった。/——四十年お預かり。漆黒座、夜の部。
FadeOut black for 0.8
