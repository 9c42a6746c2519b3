# 三里先の別の村: he never loses his way, and never arrives where he was sent.
Bgm drn_home_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg road for 0.8
sota smile hop「となり村へ、祝いの餅を届ける。かんたん！/おいら、道に迷ったことないもんね。」

CharacterOff
Bg pass for 0.8
一度も迷わず、右へ曲がり、/一度も迷わず、藪を抜けた。
Bgm drn_story_looped

Bg paper for 0.8
GrayOutBG true
sota「着いた！　……あれ。となり村って、/こんなに白かったっけ。」
家も井戸も、線が消えかけている。/もう何年も、誰にも思い出されていない村だ。
かすれた声「……坊や。うちに、何か用かい。」
sota sad「（まちがえた、って言ったら、/この人、ぜんぶ消えちゃいそうだ）」
sota smile nod「うん。ここに来たんだ。お祝いの餅！」
かすれた声「祝い？　なんの祝いだね。」
sota normal start「ええと……おいらが来た祝い！」
Se se_story_brush
GrayOutBG false
Bg dawn for 1.4
誰かが笑った。笑ったところから、/屋根に、柿に、色が戻っていった。
Bgm drn_home_looped
hayate angry「で、となり村の餅は？」
sota smile「明日持ってく。道は、ばっちりだよ！」
LastTextPrev
若草衆の地図には、草太が見つけた村が/もう七つある。となり村には、まだ着かない。
FadeOut black for 0.8
