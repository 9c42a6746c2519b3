# 足跡: the dancer who leaves no footprints leaves one.
Bgm drn_gatsha_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg fair for 0.8
千鳥の踊りは、砂にも雪にも跡を残さない。/足跡をなぞれないので、弟子は困っている。
sayo sad「お師匠さま。せめて一歩目だけでも。」
chidori smile laugh「風に、どこを踏んだか聞くの？/あたしも覚えてないわよ。」
chidori closed「跡なんて、残さないほうがいいの。/旅の者はね、惜しまれると重くなる。」
StopBgm for 0.3
Se se_roar
Shake 16 for 0.8
Bgm drn_castle_battle_looped
祭りの櫓が、迷い墨に押されて傾いた。/真下に、小夜がいた。
chidori angry start『小夜！』
FadeOut black for 0.15
Se se_break
StopBgm for 0.2
CharacterOff
Wait for 0.8
FadeIn black for 0.8
Bgm drn_story_looped
chidori sad「……いたた。柱なんて、はじめて担いだわ。/ひどい振り付け。」
sayo normal start「お師匠さま。足もと……。」
固い土に、くるぶしまで沈んだ足跡がふたつ。/小夜をかばう形に、開いていた。
chidori「やだ、消して。重たい女みたいじゃない。」
sayo smile shake「いやです。これが、一歩目ですから。」
LastTextPrev
千鳥は、その町にもう三年いる。
FadeOut black for 0.8
