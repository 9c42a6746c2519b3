# 風の見分け方: ten years of night watch, and the one sound that she lets pass.
Bgm drn_story_looped
SetMessageActive false
InsertTitle night 0.3 0.3 1.4
SetMessageActive true

Bg night for 0.8
Se se_story_wind
関の櫓。夜番の見習いに来たほむらは、/もう五度、風に槍を向けていた。
kagari「いまのも風。風は、迷わない。/人は、門の前で一度止まる。」
homura「迷い墨は？」
kagari closed「止まり方を、知らない。」
Se se_story_steps
homura angry start『止まった！　人だ。塀の下にいる！』
kagari「……風だ。」
homura sad「いや、咳をしたぞ。」
kagari「十年前から、月に一度吹く。/息子をこの関で亡くした、年寄りの風だ。」
kagari sad「夜の関に近づく者は、捕らえる決まり。/あの晩、見落としたのは、わたしだ。」
足音は塀の下に何かを置き、/来たときより、ゆっくり帰っていった。

CharacterOff
Bg morning for 0.8
朝。塀の下には、握り飯がふたつあった。
homura「いつも、ふたつなのか。」
kagari normal start「……いや。ひとつだった。先月までは。」
Se se_story_paper
包みに、たどたどしい字があった。/『櫓の風さんへ。もう、おやすみなさい』
CharacterOff homura
CameraZoom kagari 0.8 1.3 0 150
LastTextPrev
kagari closed「……目に、風が入った。」
FadeOut black for 0.8
