# 伸ばさない約束: the temple's curfew, and a promise to a child.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg dusk for 0.8
暮れ六つの鐘までに戻ること。/灯は、この門限を一度も破ったことがない。
女の子「おねえちゃん。おっかあが来るまで、/いっしょにいてくれる？」
akari smile nod「ええ。約束します。」
ところが、母親は来なかった。/日は、もう山の端にかかっている。
akari sad「（門限も約束。この子も約束。/どちらかを、伸ばすしか……）」
akari angry『いいえ、伸ばしません。/おぶさって！　走ります！』

CharacterOff
Bg temple for 0.8
Se se_story_steps
akari sad「ただいま、戻りました……！/この子とも、まだ、いっしょです！」
kosho「それで母御は、どうやってここを知るのです。」
akari sad start「あっ。」
kosho closed「……小鉦。暮れ六つを。/いつもより大きく、いつもより長く。」
Se se_story_bell
その夕方、鐘は四十六回鳴った。/何ごとかと、町じゅうが寺へ集まった。
母親「おみつ！　ああ、よかった……！」
akari sad「わたし、ひとりでは守れませんでした。」
LastTextPrev
kosho smile「箔も、ふたりで向かい合って打つものです。」
FadeOut black for 0.8
