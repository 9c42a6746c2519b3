# 自分の返事: for the first time, an answer that she did not play herself.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg pass for 0.8
Se se_story_flute
夕方になると、小夜は谷へ笛を吹く。/『そちらは、いかがですか』
それから岩の反対がわへ回って、/『こちらは元気です』と、自分で吹く。
ranzan「向こうの村は、白紙になって五年だ。/……むなしくは、ならんか。」
sayo smile「返事のない問いは、かわいそうだもの。」
CharacterOff ranzan
StopBgm for 1
Se se_story_flute
その日も問いを吹き、岩を回ろうとした。
Se se_story_flute_far
Wait for 2.2
sayo normal start『……え？』
ひどい音だった。穴の押さえも、息も甘い。/けれど節は、小夜の『返事』そのままだった。
Bgm drn_story_looped
hayate「見てきたよ。白紙のきわに、小屋がひとつ。/男の子が、竹を削って吹いてた。」
hayate smile「毎日聞いて、覚えたんだって。/返事ってこう吹くのか、って。」
CharacterOff hayate
CameraZoom sayo 0.8 1.3 0 110
sayo sad「どうしよう。わたし、/この先を、考えたことがないの。」
CameraZoomOff - 0.5
Se se_story_flute
LastTextPrev
小夜は長いこと迷って、新しい節を吹いた。/『あしたも、いますか』
FadeOut black for 0.8
