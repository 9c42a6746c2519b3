# 礼: the only night on which the great actor did not bow.
Bgm drn_stage_theatre_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg theatre for 0.8
玄が礼をすれば、芝居は終わる。/合戦も、雨も、夫婦げんかも終わる。
urushi「一度だけ、礼をなさらなかったとか。/楽屋の帳面に、そこだけ白い頁が。」
gen closed「……一の桟敷に、初舞台から通うた客がいた。」
Bgm drn_story_looped
CharacterOff urushi
Sepia true
gen「その夜は、戸板で運ばれて来た。/『終わりまで見たら、逝きます』と笑うてな。」
Se se_story_clappers
——大詰め。敵は倒れ、台詞は尽きた。/あとは、頭を下げるだけ。
gen angry『……あいや、しばらく！/敵には、まだ弟がござる！』
BgEvent gen_finale for 0.6
Wait for 1.6
弟を斬り、いとこを斬り、隣の人まで斬った。/夜の部は、はじめて朝を迎えた。
BgEventOff for 0.5
Bg theatre for 0.8
老いた客「玄さん。……もう、じゅうぶん。/こんなひどい芝居、はじめて。/ああ楽しかった。」
gen sad「客は笑うたまま、先に頭を下げた。/わしは、下げそびれた。」
Sepia false
urushi sad「では、その芝居は。」
gen smile「まだ終わっておらん。/毎晩の礼は、あれの稽古よ。」
LastTextPrev
一の桟敷には今夜も、/座布団が一枚、敷いてある。
FadeOut black for 0.8
