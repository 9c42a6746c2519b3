# 焦げた飯: why the rice always burns.
Bgm drn_home_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg room for 0.8
Se se_story_fire
紅蓮組の朝は、焦げの匂いで始まる。
tetsumaru angry「姐さん、また真っ黒だ！/火の組なのに、なんで火加減だけ！」
homura smile laugh「香ばしいと言え。上のほうは食える。」
tetsumaru「……今日こそ、わけを突きとめてやる。」
Bgm drn_story_looped

CharacterOff
Bg night for 0.8
夜明け前。鉄丸は、かまどの陰に隠れた。/米の研ぎ方も、水の量も、正しかった。
Se se_story_steps
釜が噴きはじめたころ、表で足音がした。/ほむらは、ふいと戸口へ出ていった。
homura「……十一、十二。篝で十三。」
homura sad「ひとり足りん。……まだか。」
tetsumaru sad start「姐さん、釜！　釜が！」
homura closed「夜番が全員戻るまで、ここは動かん。/昔、数えずに飯をよそったことがある。」
homura sad「椀がひとつ、余った。/あれは、よく炊けた飯だった。」
Se se_story_steps
夜番「すまねえ、草鞋が切れちまって！」
homura smile hop『十四！　遅い！　飯だ！』
LastTextPrev
その朝、鉄丸は釜の底を自分からよそった。/苦くて、十四人ぶん温かかった。
FadeOut black for 0.8
