# 大外れ: a reading so wrong that it saves a village.
Bgm drn_home_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg shore for 0.8
Se se_story_wave
migiwa closed「出た。今夜、百年に一度の大潮。/村は沈む。みんな、山へ逃げて。」
yohei「こんなに凪いどるがなあ。」
migiwa angry lean「沈む。わたしの名にかけて。」

CharacterOff
Bg night for 0.8
村じゅうが鍋と布団を背負い、山へ登った。/海は、ひと晩じゅう鏡のようだった。
村の衆「おい、波なんかひとつも来ねえぞ。」
migiwa sad「…………。」
StopBgm for 0.3
Se se_roar
Shake 16 for 1.2
Particle ink_rain
そのとき、街道のほうから迷い墨の群れが来て、/空っぽの村を踏み荒らし、海へ落ちた。
ParticleOff ink_rain
Bgm drn_story_looped

CharacterOff
Bg shore for 0.8
yohei smile「たいしたもんだ。これが見えとったんだな。」
そういうことにすれば、名が上がる。/汀は、しばらく海を見ていた。
migiwa normal shake「ちがう。潮は、来なかった。/占いは、まるっきり外れ。」
migiwa sad「……外れるって知ってるのに、/なんで、みんな登ったの。」
yohei「おまえさんが、外れたときに/ごまかさん子だからよ。」
migiwa smile nod「……うん。」
LastTextPrev
これまでで、いちばん大きなうなずきだった。
FadeOut black for 0.8
