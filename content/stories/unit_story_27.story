# 斬れないもの: the one time that she laid down her sword.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg temple for 0.8
Sprite pledge_sword - - 0 60 for 0.5
白羽の剣は、鉄でも墨でも斬る。/ただ、自分のした約束だけは斬れない。
SpriteOff pledge_sword for 0.5
Sepia true
幼なじみ「もしおれが墨に呑まれたら、斬ってくれよ。」
shiraha「承知しました。」
幼なじみ「あ、でも、痛いのはなしな。」
shiraha smile「はい、はい。あなたを傷つけはしません。」
Sepia false
Bgm drn_castle_battle_looped

CharacterOff
Bg burnt for 0.8
Particle ink_rain
十年後。ふたつの約束が、/ひとつの姿で、目の前に立っていた。
ogre『……シラ、ハ……キッテ、クレ……』
shiraha sad「斬れば、傷つける。斬らねば、背く。」
StopBgm for 0.6
Se se_guard
白羽は剣を地に置き、歩み寄って、/墨の腕を、両手でつかんだ。
shiraha angry『いつ斬るとは、申しておりません！/五十年後です。それまで、待ちなさい！』
ogre「……ズルイ、ゾ……おまえ、昔から……」
CharacterOff ogre
ParticleOff ink_rain
Bgm drn_story_looped
あきれた拍子に、人の形を思い出したらしい。/墨は、三日かけて抜けた。
LastTextPrev
shiraha smile「約束がひとつ、残っております。/ですから、長生きをしていただきます。」
FadeOut black for 0.8
