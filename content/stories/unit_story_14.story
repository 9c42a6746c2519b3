# 海の礼: why the sea comes to say thank you.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg shore for 0.8
Se se_story_wave
毎朝、波がひとつだけ石段をのぼり、/尼寺の戸口に、貝を置いて帰る。
yaenami smile「はい、おはよう。今日は桜貝ね。」
kogane「海を黙らせたお経って、どれですか。/ぼくも覚えたいです。」
yaenami smile laugh「それがねえ。途中で、忘れちゃったのよ。」
CharacterOff
GrayOut true
Particle ink_rain
Shake 10 for 1
二十年前。海は七日荒れて、舟を十二のんだ。/そのひとつに、八重波の子が乗っていた。
yaenami angry『返しなさい！　返せ！』
経はすぐ悪口になり、やがて声も尽きた。/黙ってはじめて、海の音が聞こえた。
yaenami sad「……あんた。泣いてるの。/のみたくて、のんだんじゃないのね。」
yaenami closed「そう。なら、いっしょに泣きましょう。」
ParticleOff ink_rain
GrayOut false
Se se_story_wave
kogane sad「……ゆるして、あげたんですか。」
yaenami normal shake「いいえ、ちっとも。だから毎朝、来させるの。/来るうちは、あの子を忘れないでしょう。」
LastTextPrev
yaenami smile「でもね。たまに寝坊されると、/心配になるのよ。困ったものねえ。」
FadeOut black for 0.8
