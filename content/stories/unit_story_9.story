# 怒った日: the truth about the one time that she raised her voice.
Bgm drn_home_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg room for 0.8
hayate smile lean「ねえ、藍が一度だけ怒鳴ったって、ほんと？/川が逆さに流れたって聞いたけど。」
yohei「流れやせんよ。……止まっただけでな。」
Bgm drn_story_looped

CharacterOff
Bg river for 0.8
Sepia true
Particle ink_rain
大水の年。怪我人は六十を超え、/藍は三晩、眠らずに手当てを続けた。
ai smile「だいじょうぶ。次のかた、どうぞ。」
yohei sad「藍さん、あんたの足。/その赤いのは、誰の血だね。」
ai smile「染料です。……次のかた。」
Se se_down
CharacterOff yohei
立とうとして、立てなかった。/列の先で、子どもが泣いていた。
StopBgm for 0.4
CameraZoom ai 0.5 1.35 0 130
ai sad「……だれか。」
Shake 18 for 0.8
ai angry『だれか、手を貸してください！！』
CameraZoomOff - 0.4
ParticleOff ink_rain
Sepia false
Bgm drn_story_looped

CharacterOff
Bg room for 0.8
yohei「村じゅうが走ったよ。あの人に頼まれたのは、/みんな、はじめてだったからな。」
ai smile「……何のお話ですか、おふたりとも。」
LastTextPrev
「なんでもない」と、ふたりは正座した。/藍の声は、たいへん静かだった。
FadeOut black for 0.8
