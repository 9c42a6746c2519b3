# 閉じた門: the gatekeeper who used to hand out sweets no longer opens.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg road for 0.8
紅蓮の関の門番は、通る子どもに/飴をひとつずつ配ることで知られていた。
その門が、七日前の朝から開かない。
hayate「で、ほむら。その鍋はなに？」
homura smile nod「粥だ。七日も立ちっぱなしなら、/腹が減っているだろう。」
hayate「相手、身の丈が櫓ほどあるんだけど。」
homura「だから、大きいほうの鍋にした。」

CharacterOff
Bg gate for 0.8
Se se_story_wind
門の前には、溶けた飴の包みが/きちんと七つ、並べてあった。
homura normal lean「鉄門どの！　朝餉を持ってきた。/門を開けてくれないか！」
GrayOut true
Se se_roar
Shake 18 for 0.9
Wait SHOW_MESSAGE_BACKGROUND for 0.9
MessageWindow true
？？？「……通さぬ。あの方が戻るまで、/誰ひとり、通さぬ。」
GrayOut false
ai sad「声に墨が混じっています。/言葉だけでは、もう届きません。」
homura closed「……そうか。飴だけは、/毎朝ちゃんと出しているのにな。」
CharacterOff ai
CameraZoom homura 0.6 1.3 0 130
LastTextPrev
homura angry『では、先に目を覚ましてもらおう。/粥が冷める前に、片をつけるぞ！』
FadeOut black for 0.8
