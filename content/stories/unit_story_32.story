# 出番の終わり: a stagehand counts the day in applause that is meant for others.
Bgm drn_stage_theatre_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg theatre for 0.8
黒子は、いないことになっている。/だから挨拶もされないし、返事もしない。
kuroko「（一日は、拍手が十二回。/十二回目が鳴ったら、ぼくは帰っていい）」
Se se_story_applause
kuroko「（蝶を飛ばして、五回。雪を降らせて、九回。/どれも、蝶と雪への拍手だ）」
kuroko normal nod「（それでいい。見えたら、しくじりだもの）」
Bgm drn_story_looped
その晩、十二回目が鳴って、客が帰った。/黒子はひとり、紙の雪を拾っていた。
Se se_story_tap
ぱち、ぱち、と、小さな音がした。
kuroko normal start『（十三回目……？）』
sota smile「ねえ、蝶の人でしょ。/おいら、ずっとそっち見てた。」
kuroko normal shake「（見えてた。しくじった。どうしよう）」
sota「蝶がとまるとき、いっしょに/息、とめてたよね。あれ、すごかった。」
いないことになっている者は、礼をしない。/そういう決まりである。
CharacterOff sota
Particle petals
だから、拾った雪をもう一度だけ、/その子の上に降らせた。
LastTextPrev
kuroko normal hop「（今日は、一日が少し長かった）」
FadeOut black for 0.8
