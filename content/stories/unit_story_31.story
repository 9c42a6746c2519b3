# 喝采: the applause goes to the face without paint.
Bgm drn_stage_theatre_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg theatre for 0.8
——千秋楽。漆、はじめての主役。/一座が総出で、白粉を塗った。
yoimachi smile「三寸は塗ったわ。これで怖くないでしょ。」
urushi「はい。誰だか、わかりませんから。」
CharacterOff yoimachi
Se se_roar
Shake 14 for 0.8
Bgm drn_castle_battle_looped
Particle ink_rain
——二幕目。屋根を破って、墨の雨。/客席、総立ち。出口はひとつ。
urushi angry start『お静かに！　これも、演目でございます！』
Se se_hit_slash
——漆、傘をひらき、舞いながら斬る。/客は座りなおす。雨が、白粉を流していく。
urushi sad「（落ちる。ぜんぶ、落ちてしまう。/……でも、いま袖へは帰れない）」
ParticleOff ink_rain
StopBgm for 0.6
Se se_story_clappers
BgEvent urushi_awake for 0.9
Wait for 1.6
Se se_story_applause
——最後の一匹。漆、顔を上げる。/何も塗っていない顔に、割れるような拍手。
BgEventOff for 0.5
Bgm drn_story_looped
Bg theatre for 0.8
urushi2「……わたし、どんな顔をしていますか。」
yoimachi smile「二十六枚の、どれにも似てないわ。」
LastTextPrev
urushi2 smile「では、これは自分で覚えておきます。」
FadeOut black for 0.8
