# 面の下: a guest takes off three of her masks.
Bgm drn_stage_theatre_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg theatre for 0.8
Se se_story_clappers
——幕間。狐面の役者、客席に降りてくる。
yoimachi smile lean「さあさ、お代は見てのお帰り。/この面、外してみたいお客さまは？」
kagari「……わたしが。見分けるのは、得意だ。」
Se se_story_paper
一枚目。狐の下から、笑う女の面。
yoimachi smile「たいていのかたは、ここで満足なさるの。」
Se se_story_paper
二枚目。笑いの下から、怒る鬼の面。
yoimachi angry「ここで、みなさま手を引くわ。」
StopBgm for 0.8
Se se_story_paper
GrayOutBG true
三枚目。鬼の下から、/泣きだしそうな、子どもの面。
yoimachi sad「……幕が下りると、みんな帰るでしょう。/だから、幕と幕のあいだに住んでるの。」
yoimachi sad「次は、どうなさる？　何もないかもよ。」
Bgm drn_story_looped
kagari closed「いや、もう見えた。面を替えるあいだ、/ずっと、わたしの袖をつかんでいる。」
GrayOutBG false
yoimachi normal start「……あら。行儀の悪い手だこと。」
kagari「夜番は長い。芝居のあとも、起きている。」
LastTextPrev
それから関の櫓には、ときどき狐が出る。/面は、二枚しか着けてこない。
FadeOut black for 0.8
