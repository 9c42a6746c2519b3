# ほとんど: the one letter that he almost didn't read.
Bgm drn_home_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg road for 0.8
homura「預かった文は読まない、ほとんど。/……その『ほとんど』は、なんだ。」
hayate sad shake「一通だけだよ。雨で、封が溶けたんだ。」
Bgm drn_story_looped

CharacterOff
Bg pass for 0.8
Sepia true
Particle ink_rain
駆けだしのころ。山の婆さまから、/町の息子へ。毎月、同じ薄い文だった。
Se se_story_paper
hayate normal start「……白紙？　字が流れたんじゃない。/はじめから、何も書いてない。」
婆さまは、字を知らなかったのだ。/はやては走りながら、峠ふたつぶん悩んだ。
ParticleOff ink_rain
Bg fair for 0.8
hayate sad「ごめん。見ちゃった。/あの、おれが代わりに書こうか。」
息子「いらないよ。ほら、折り目がまっすぐだ。/手が震えてない。元気だってことさ。」
息子「それに、いろりの匂いがする。/……おや。今月は、雨の匂いもするな。」
息子「濡れて走ってくれた人がいる、と書いてある。」
Sepia false

CharacterOff
Bg road for 0.8
hayate「だから、見たけど読めなかった。/それで『ほとんど』。」
homura smile nod「いい話だ。で、私の文を透かしているのは？」
LastTextPrev
hayate smile laugh「焦げの匂いがするなあ、と思って。」
FadeOut black for 0.8
