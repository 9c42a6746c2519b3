# After the first fight: who is never called by a name fades, and somebody knows a remedy.

# How it began: a road that ended in blank paper, and somebody who asked for a pair of eyes.
StopBgm for 0.8
Bg road for 0.8
その朝、気がつくと、/道のまんなかに立っていた。
Bg paper for 0.8
道の先が白い。霧ではない。紙の白さだ。/自分の手まで、ふちから白くなっていく。
Bg gate for 0.6
homura normal voice 31075001101「見ない顔だな。立つのがやっとか。/なら、目だけ貸せ。」
homura normal lean「槍は私、弓は藍。/どこを狙うかは、おまえが言え。」
CharacterOff

# Ink falls, and somebody steps in front of you.
Se se_story_rain
Wait for 0.6
指さすたび、ほむらの槍が走った。/鬼が倒れた。勝った、と思った。/そこへ、黒い雨が降りだした。
GrayOutBG true
Particle ink_rain
Bg burnt for 1.2
空から落ちてくるのは、水ではない。/誰かが描いて、忘れた墨だ。
Se se_roar
Shake 14 for 0.9
ogre
Wait for 0.9
倒した鬼が、角のかたちを思い出す。/足が、動かない。
ほむら voice 31075000101『伏せろ！』
Se se_swing_lance
FadeOut white for 0.08
CharacterOff ogre
Se se_hit_pierce
Shake 22 for 0.7
Wait for 0.25
FadeIn white for 0.5
ParticleOff ink_rain
StopSe
Wait for 1.1
GrayOutBG false
Se se_story_wind
墨の雨が、やんだ。

# The land is still there, and you nearly are.
Bgm drn_story_looped
Particle ash
焼け残った草の匂い。/足もとの土に、濡れた筆あとが光っている。
homura closed voice 31075000301「……終わった、な。」
homura smile nod「いい目だ。ひとつも外さなかった。」
homura normal lean voice 31075000401「立てるか？　手を貸そう。」
差し出された手は煤だらけで、/思ったより小さかった。
握り返した自分の手は、/向こうの草が見えるほど透けていた。
ParticleOff ash
BgEvent chapter_ink for 0.9
Se se_story_brush
Wait for 2.4
BgEventOff for 0.4
Bg gate for 1

# At the gate: those who were worried.
fudeno smile hop voice 39998000101「ほむらー！　無事じゃったか！」
suzuri smile
fudeno sad start voice 39998000201「おお、そっちのおぬしも無事……/では、ないのう。線が、消えかけておる。」
suzuri sad「……（こくり）」
homura voice 31075000501「筆乃。どうすれば止まる。」
fudeno sad shake voice 39998000301「むう……。長いこと、/誰にも呼ばれておらんのじゃな。」
fudeno normal lean voice 39998000401「おぬし、何も知らん顔じゃな。あのな——」

# What everybody here knows.
CharacterOff
SepiaBG true
Bg dawn for 0.8
Particle petals
この墨ヶ原は、ながーい一巻の絵なのじゃ。
Bg river for 0.8
川は藍のにじみ、山はかすれた筆。/わしらも、みんな、墨でできておる。
ParticleOff petals
Bg night for 0.8
けれど、忘れられた墨は、ひとりでに動く。/それが「迷い墨」じゃ。
Bg paper for 0.8
人は、呼ばれなければ薄れていく。/しまいには、白紙に戻ってしまう。
SepiaBG false
Bg gate for 0.8
homura angry lean voice 31075000601「わかった。行って、斬る。/どいつを斬れば、こいつは助かる。」
fudeno smile laugh voice 39998000501「ほれ、すぐこれじゃ。/斬って済むなら、飯も焦げんわ。」
homura angry start voice 31075000701『そ、それは今は関係ない！』
suzuri smile「……（甲羅がふるえている）」
fudeno normal nod「要るのは、刃ではない。名じゃ。/呼んでくれる者がおれば、墨は迷わん。」

# The question.
CharacterOff
Bg road for 1.2
Particle petals
風が、描きかけの空を一枚めくっていく。
homura voice 31075000801「……なあ。」
CameraZoom homura 0.8 1.3 0 120
homura「行くところがないなら、うちへ来い。」
homura smile voice 31075000901「飯の前には、全員の名を呼ぶ。/おまえも呼ぶ。毎朝だ。/うるさいと言われても、やめん。」
CameraZoomOff - 0.5
fudeno smile hop voice 39998000601「決まりじゃな！　では、名を書くぞい。/わしの筆で書いた名は、雨でも落ちん。」
suzuri smile
Se se_story_brush
fudeno normal lean voice 39998000701「して、おぬし。名は、なんという？」
CharacterOff
ParticleOff petals
BgOff for 0.8
