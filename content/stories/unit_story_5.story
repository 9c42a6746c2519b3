# 花の名: she who sets the fires learns the names of what comes after.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg burnt for 0.8
Particle ash
墨に呑まれた野は、焼くしかない。/火をつける役を、緋衣は誰にも譲らない。
higoromo smile laugh「あっはは、よく燃えた！/さあ帰った帰った。あたしは散歩だよ。」
CharacterOff
ほむらが忘れ物を取りに戻ると、/組頭は灰の上に、膝をついていた。
higoromo closed「すみれ、なずな、ほとけのざ。/ははこぐさ。……きつねのぼたん。」
homura「組頭。それは、経ですか。」
higoromo「見られたか。ここに咲いてた子らの名さ。/焼く前の晩に、ぜんぶ聞いて回るんだ。」
higoromo sad「形を忘れられた墨は、迷うだろう。/焼いたあたしが忘れちゃ、筋が通らない。」
homura sad「では、なぜ笑って火を。」
higoromo smile「頭が泣いて焼いたら、/次から、あんたたちが代わると言いだす。」
BgEvent higoromo_fire for 0.9
Wait for 1.8
覚えた名は、千と二百。/ひとつも、間違えたことはない。
BgEventOff for 0.5
ParticleOff ash
Bg dawn for 1
Particle petals
春。焼け野は、呼ばれた順に花をつけた。
higoromo normal start「おや。……この白いのは、知らない顔だね。」
LastTextPrev
higoromo smile lean「はじめまして。あんた、名前は？」
FadeOut black for 0.8
