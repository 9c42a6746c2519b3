# How a weapon becomes stronger: a visit to the workshop.
Bgm drn_enchant_weapon_looped

Bg forge for 0.8
Se se_hammer
fudeno smile hop「砥助ー！　お客を連れてきたぞい！」
tosuke「おう。あんたが、{user_name}か。/挨拶はいい。得物を見せな。」
Se se_story_whet
tosuke closed「……ふむ。右から来るやつに、/いつも半歩おくれるだろう。」
fudeno normal start「なんと。見ておったのか？」
tosuke smile「刃に書いてある。武器ってのはな、/向かい合った相手を、みんな覚えてるんだ。」
CharacterOff fudeno
tosuke「研げば、思い出す。同じ武器を重ねりゃ、/ふたりぶん思い出す。」
tosuke normal lean「思い出しきったやつは、名前まで変わる。/それを、覚醒と呼ぶのさ。」
fudeno smile「わしも研いでもらおうかのう！」
tosuke normal shake「筆は研げねえ。減るだけだ。」
suzuri smile「……（それは自分の仕事だ、という顔）」
LastTextPrev
tosuke smile nod「銭と武器を持って、いつでも来な。/火は、落とさねえでおく。」
FadeOut black for 0.8
