# 百巻目: the toll of tales reaches its hundredth scroll.
Bgm drn_home_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg pass for 0.8
ranzan angry『待てい！　この峠、ただでは通さん。/土産話をひとつ、置いてゆけ！』
chidori smile「あら。九十九巻も集めて、まだ足りないの？」
ranzan smile laugh「あと一話で百巻よ。とびきりを頼むぞ。」
chidori「なら、あなたの話になさいな。/海は見た？　都は？」
ranzan sad「……わしは、峠を降りたことがない。」
Bgm drn_story_looped
ranzan closed「この図体だ。里では、子どもが泣く。/ここで聞いておれば、行った気になれる。」
chidori「ふうん。じゃあ、あたしの旅の話。/どこの宿でも、同じ噂を聞いたわ。」
SepiaBG true
Bg fair for 0.8
『あの峠には、話を聞いてくれる大男がいる』
『だから旅のあいだ、よく見ておくんだ。/夕焼けも、しくじりも、あいつへの土産に』
SepiaBG false
Bg pass for 0.8
chidori smile lean「あなた、海にも都にも行ってるのよ。/みんなの目の、すみっこに乗って。」
ranzan sad「…………。」
Se se_story_brush
ranzan angry『つ、つまらん！　つまらん話は、/二度聞かせる決まりだ。もう一度申せ！』
LastTextPrev
百巻目の終わりは、字がにじんで読めない。
FadeOut black for 0.8
