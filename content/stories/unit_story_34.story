# 正面: the one child who saw the shadow from the front.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg night for 0.8
影法師は、いつも灯りを背にして立つ。/見えるのは、壁いっぱいの影ばかり。
kageboshi「……寄るな。わしは、大きくて怖いものだ。/そういう役だ。」
kogane sad「でも、提灯が消えちゃって。/そっちにしか、灯りがないんです。」
Se se_roar volume 0.6
Shake 8 for 0.6
kageboshi angry『……来たか。小僧、わしの後ろへ。/灯りのそばを離れるな！』
CharacterOff kogane
CameraZoom kageboshi 0.6 1.3 0 170
影は杉より高く伸びあがり、/迷い墨の群れは、見上げただけで逃げ散った。
CameraZoomOff - 0.6
終わって、影法師はうっかり振り向いた。/灯りが、まともに顔に当たった。
kogane normal start「あ。」
kageboshi sad「……見たな。」
kogane「ひざ、ふるえてます。/それに、ぼくより泣いてる。」
kageboshi closed「暗いのが、怖いのだ。/だから、灯りのそばを離れられん。」
kageboshi sad「背を向けておるのは……/怖いほうを、見張っておらねばならんからだ。」
kogane smile「じゃあ、いつも怖いほうを向いてるんですね。」
LastTextPrev
どんな顔だったかと聞かれると、小鉦は言う。/「影より、大きい人でした」
FadeOut black for 0.8
