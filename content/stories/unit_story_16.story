# 届かない宛先: a letter that took three years to find its reader.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg pass for 0.8
はやての文箱の底に、三年ものの一通がある。/宛名は『峠でいちばん強い人へ』。
ranzan smile laugh「わしであろう！」
hayate sad shake「あんたで九人目。みんなそう言うんだ。/でも、心当たりを聞くと、誰にもない。」
hayate「差出人は、あの冬に峠で死にかけた旅の人。/『あの人に助けられた』って、それだけ。」
ranzan closed「あの冬か。わしは雪で寝こんでおった。/峠で起きておったのは……ふむ。」

CharacterOff
Bg night for 0.8
Se se_story_wind
峠のはずれの小屋。腰の曲がった婆さまが、/窓の灯に油を足していた。
hayate「ばあちゃん。この灯、いつから？」
婆さま「さあ、五十年かね。誰も来やしないよ。/油の無駄だから、今夜でやめるのさ。」
hayate normal start『待った！　……お届けものです！』
Se se_story_paper
『吹雪の中、あの灯を見て歩きました。/戸を叩く前に道がわかり、礼も言えずに』
『先月、娘が生まれました』
婆さま「……来ないわけだ。/みんな、ちゃんと通り過ぎてたのかい。」
hayate sad「三年も遅れて、ごめん。」
LastTextPrev
婆さま「なに、ちょうどだよ。/そこの油壺、取っておくれ。」
FadeOut black for 0.8
