# 打ち損じ: a leaf of gold that she could not throw away.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg temple for 0.8
Se se_story_tap
金箔院の箔は、千度打って一枚になる。/穴がひとつでもあれば、溶かしてやり直す。
kosho「灯。帳面と、一枚合いません。」
akari sad start「……申しわけありません。/わたしが、持っています。」
Se se_story_paper
懐紙のあいだの箔には、/針で突いたほどの穴が、七つあいていた。
akari sad「はじめて千度、打てた箔なんです。/溶かしたら、あの千回がなくなる気がして。」
kosho closed「第十二条。打ち損じは、仏に貼るべからず。/今夜、蔵の前へ持って来なさい。」

CharacterOff
Bg night for 0.8
kosho「灯りに、かざしてごらんなさい。」
Se se_story_chime
蔵の白壁に、光の粒が七つ、/ひしゃくの形にならんだ。
akari normal start『星……！』
Se se_gate_open volume 0.5
光照が蔵を開けた。天井いちめんに、/穴だらけの箔が貼ってあった。
kosho「代々の、一枚目です。/仏に貼るなとは、書いてありますが。」
akari「あの、すみっこの、天の川みたいなのは。」
LastTextPrev
kosho angry「……私のです。早く貼りなさい。」
FadeOut black for 0.8
