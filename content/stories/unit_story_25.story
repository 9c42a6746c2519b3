# 三百一条: the rule that he wrote, and struck out.
Bgm drn_home_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg temple for 0.8
kosho angry「第百八条、廊下を走るべからず。/第二百条、柿の木に登るべからず。」
kogane sad「どうして、そんなに増やすんですか。」
kosho「百八条の日に、ひとり転んで歯を折りました。/二百条の日は、腕でした。」
kosho closed「掟の数は、私が間に合わなかった数です。」
Bgm drn_story_looped

CharacterOff
Bg night for 0.8
その冬、灯がはじめて合戦に出て、/肩に傷を負って帰った。
Se se_story_brush
kosho sad「第三百一条。/院の者は、合戦に出るべからず。」
akari「光照さま。……今日、村の子をひとり、/かばえたんです。この肩で。」
akari smile「転び方は、百八条の但し書きで習いました。/だから、これだけで済みました。」
kosho normal start「……但し書きまで、読んだのですか。」
akari「みんな読んでいます。/あれは、お手紙みたいなものですから。」
CharacterOff akari
CameraZoom kosho 0.8 1.25 0 160
Se se_story_brush
光照は朝まで座っていた。/それから一行に線を引き、脇に小さく書いた。
CameraZoomOff - 0.5
LastTextPrev
kosho closed「『出た者は、帰るべし』。/……これは掟ではなく、お願いです。」
FadeOut black for 0.8
