# 追い風: the wind waits for him.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg pass for 0.8
風より速いはやては、追い風を知らない。/風はいつも、顔に当たるものだった。
sayo sad「谷向こうの村に、薬を。日暮れまでに。/……でも、橋が落ちているの。」
hayate smile「跳べばいい。助走は峠ひとつで足りるよ。」
CharacterOff sayo
Se se_step_fast
Wait for 0.5
Se se_down
Shake 12 for 0.5
崖の手前で、足が止まった。/どう測っても、三歩ぶん足りない。
hayate sad「……まいったな。おれより速いやつが、/いればいいのに。」
sayo「いるわ。いつも、あなたの後ろに。/一度も待ってあげたこと、ないでしょう。」
StopBgm for 1
hayate closed「待つの、苦手なんだけどな。」
Se se_story_wind
Wait SHOW_ALL for 1.6
生まれてはじめて、立ち止まった。/十七年ぶんの風が、背中に追いついた。
Se se_jump
Bgm drn_result_looped
BgEvent hayate_awake for 0.6
Wait for 2
三歩どころか、三十歩あまった。
BgEventOff for 0.5
Bg dusk for 0.8
hayate2 smile laugh「毎度！　薬と、それから風をひとつ！」
LastTextPrev
帰り道、峠の木が一本だけ揺れていた。/こんどは風のほうが、待っていた。
FadeOut black for 0.8
