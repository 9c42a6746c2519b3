# 研ぐ音: what the quiet swordsman hones all night.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg night for 0.8
Se se_story_whet
蒼月の家からは、夜どおし砥石の音がする。/それほど斬っているのだと、人は言う。
migiwa「弟子にして。ひと晩に、何人ぶん研ぐの。」
sogetsu「今夜は、九。」
migiwa sad start「きゅう……！」

CharacterOff
Bg room for 0.8
土間に並んでいたのは、菜切り包丁が五本、/鎌が三丁、糸切り鋏がひとつ。
migiwa「……刀は？」
sogetsu closed「刀は、減るほど使わない。」
Se se_story_whet
sogetsu「聞け。この包丁の家は、子が増えた。/この鎌の主は、肩を痛めている。」
sogetsu「刀の音は、いつも同じだ。/何かが終わった、としか言わない。」
migiwa「だから、抜く音をさせないの？」
sogetsu closed「寝ている者が、起きる。」
Se se_swing_sword volume 0.15
行灯の火が、わずかに揺れた。/戸の外で、迷い墨がひとつ、静かにほどけた。
migiwa sad start「いま、抜いた？　ねえ、抜いた？」
LastTextPrev
sogetsu smile「……鋏を取ってくれ。/明日、産着を縫うそうだ。」
FadeOut black for 0.8
