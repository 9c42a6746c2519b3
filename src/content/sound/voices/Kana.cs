namespace ONYR.Content.Sound;

/// <summary>One beat of spoken Japanese: a consonant, a vowel, and what the writing says about its end.</summary>
internal sealed record Mora(string Consonant, char Vowel)
{
    /// <summary>The lips or tongue pass through "i" on their way to the vowel.</summary>
    public bool Glides { get; init; }
    public float Length { get; set; } = 1;
}

/// <summary>Reads hiragana into beats, and phrases with their end: '。', '！', '？', '…' or '、'.</summary>
internal static class Kana
{
    private const string Vowels = "aiueo";

    private static readonly (string Consonant, string Letters)[] rows =
    [
        ("", "あいうえお"), ("k", "かきくけこ"), ("g", "がぎぐげご"), ("s", "さ　すせそ"), ("z", "ざ　ずぜぞ"), ("t", "た　　てと"), ("d", "だ　　でど"),
        ("n", "なにぬねの"), ("h", "はひ　へほ"), ("b", "ばびぶべぼ"), ("p", "ぱぴぷぺぽ"), ("m", "まみむめも"), ("y", "や　ゆ　よ"), ("r", "らりるれろ"),
        ("w", "わ"), ("sh", "　し"), ("ch", "　ち"), ("j", "　じ"), ("ts", "　　つ"), ("f", "　　ふ"), ("", "　　　　を"),
    ];

    public static IEnumerable<(List<Mora> Beats, char End)> Read(string text)
    {
        var beats = new List<Mora>();
        foreach (var letter in text + "。")
        {
            if ("。！？…、".Contains(letter))
            {
                if (beats.Count > 0) yield return (beats, letter);
                beats = [];
            }
            else Add(beats, letter);
        }
    }

    private static void Add(List<Mora> beats, char letter)
    {
        var small = "ゃゅょ".IndexOf(letter);
        if (small >= 0 && beats.Count > 0)
            beats[^1] = beats[^1] with { Vowel = "auo"[small], Glides = beats[^1].Consonant is not ("sh" or "ch" or "j") };
        else if (letter == 'ー' && beats.Count > 0) beats[^1].Length += 1;
        else if (letter == 'っ') beats.Add(new("q", ' '));
        else if (letter == 'ん') beats.Add(new("N", ' '));
        else if (letter > ' ' && letter != '　')
        {
            var (consonant, letters) = rows.FirstOrDefault(row => row.Letters.Contains(letter));
            if (letters is null) throw new FormatException($"'{letter}' is no hiragana.");
            beats.Add(new(consonant, Vowels[letters.IndexOf(letter)]));
        }
    }
}
