# 二番目に走る: the one who goes first has to follow somebody's back.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg pass for 0.8
ほむらが足をくじいた。/よりによって、合戦の朝に。
homura angry「走れる。先陣は私だ。」
ai smile「走れますよ。二番目なら。」
homura sad shake「……一番前は、いちばん痛いんだぞ。/誰にやらせろと言うんだ。」
CharacterOff ai
hayate smile hop「はいはい。前を走るだけなら、本職だよ。」
Bgm drn_castle_battle_looped

CharacterOff
Bg burnt for 0.8
Particle ash
はじめて見る景色だった。/目の前に、人の背中がある。
homura sad「（細い。あんなに無防備なのか。/右が空いている。ああ、左も——）」
Se se_roar
Shake 14 for 0.6
homura angry start『はやて、伏せろ！』
Se se_hit_pierce
槍は肩ごしに伸びて、小鬼を墨に返した。
Bgm drn_story_looped
hayate smile「ありがと。来ると思ってた。」
homura「……振り向きもしなかったな。怖くないのか。」
hayate「ほむらだって、振り向かないじゃん。/おれたち毎回、こうやって突いてるんだよ。」
CharacterOff hayate
CameraZoom homura 0.8 1.3 0 130
homura closed「……そうか。私は、/ひとりで前にいたのではないのか。」
CameraZoomOff - 0.5
LastTextPrev
足は三日で治った。ほむらはまた先頭を走る。/ただ、背中が少し、温かい。
FadeOut black for 0.8
