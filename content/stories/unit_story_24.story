# 一枚箔: the day on which dusk grew a little longer.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg dusk for 0.8
合戦帰りの一行が、まだ山の中にいる。/日が落ちれば、道は迷い墨のものになる。
shiraha「あと四半刻、明るければ。/……迎えに出ても、間に合いません。」
akari「日暮れまでに帰ると、あの人たちは/約束しました。なら、日暮れのほうを。」
shiraha normal start「灯。伸ばすのは箔だけ、でしょう。」
akari smile nod「はい。ですから、箔を伸ばします。」
CharacterOff shiraha
Se se_story_tap
蔵の天井から、代々の打ち損じを下ろした。/重ねて、打った。千度。二千度。
akari angry『薄く。もっと薄く。空と同じ広さまで！』
StopBgm for 0.5
Se se_shot_bow
Se se_story_chime
BgEvent akari_awake for 0.9
Wait for 2
矢に結ばれた一枚が、西の空にひろがり、/沈んだ日の光を、地上へ返した。
BgEventOff for 0.5
Bgm drn_result_looped
Bg dusk for 0.8
Se se_story_steps
homura smile「戻ったぞ。今日は、ずいぶん日が長いな。」
akari2 smile hop「おかえりなさい。刻限どおりです！」
LastTextPrev
やがて箔の穴から、ひとつずつ夜がのぞいた。/はじめの七つは、ひしゃくの形をしていた。
FadeOut black for 0.8
