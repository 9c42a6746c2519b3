# 前の晩: the boy who is up early because he never goes to bed.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg night for 0.8
明け六つの鐘は、小鉦の役目である。/起きられないので、寝ないことにしている。
kogane sad「ひつじが……この国には、いない。/たぬきが一匹、たぬきが二匹……。」
kagari「数えると寝るぞ、小坊主。」
kogane normal start「ね、寝てません！　一度だけ寝坊したとき、/豆腐屋さんも、渡し舟も、みんな遅れて。」
kogane sad「ぼくが撞かないと、朝が来ないんです。」
kagari closed「……夜は、わたしが見ている。/少し、柱にもたれてみろ。」
kogane closed「もたれる、だけ、です……。」
FadeOut black for 1
CharacterOff
StopBgm for 1
Bg temple for 0
Wait for 1
FadeIn white for 0.8
kogane sad start『ああっ！　明るい！』
Bgm drn_home_looped
石段の下に、豆腐屋がいた。船頭もいた。/みんな起きていて、口に指を当てていた。
yohei smile「おう、起きたか。あんまりよう寝とるで、/朝のほうに、待ってもろうとった。」
kogane「……鳴らなくても、起きられるんですか。」
yohei「起きられるとも。/だが、あれを聞かんと、始める気にならん。」
Se se_story_bell
LastTextPrev
その朝の鐘は、半刻おくれで、/これまででいちばん、よい音がした。
FadeOut black for 0.8
