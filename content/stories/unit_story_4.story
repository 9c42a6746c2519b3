# 三本目: a third sword that is never finished.
Bgm drn_enchant_weapon_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg forge for 0.8
Se se_hammer
鉄丸の三本目は、もう一年も三本目である。/打ち上がるたび、炉に戻すからだ。
tetsumaru angry「だめだ。反りが、髪の毛一本ぶん甘い。」
homura「一本目と二本目は、どうしたんだ。」
tetsumaru sad「一本目は、鞘から抜けなかった。/二本目は……おいらの手の中で、折れた。」
tetsumaru closed「三本目は、人に渡すって決めてるんだ。/だから、折れちゃいけないんだ。」
Se se_roar
Shake 16 for 0.8
Bgm drn_castle_battle_looped
homura angry start『迷い墨だ！　槍は研ぎに出している。/それを貸せ！』
tetsumaru sad start『だめだって！　まだ柄も——』
CharacterOff homura
Se se_hit_slash
StopBgm for 0.3
Wait for 0.9
Bgm drn_story_looped
homura smile「すまん。先が少し欠けた。/だが、私は欠けていない。」
tetsumaru「……折れなかった？」
homura normal nod「甘い反りが、うまく逃がしてくれた。」
鉄丸は、欠けたところを長いこと見ていた。/それから、炉には戻さず、壁に掛けた。
LastTextPrev
tetsumaru smile hop「どいた、どいた。四本目を打つんだ！」
FadeOut black for 0.8
