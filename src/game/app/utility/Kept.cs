namespace ONYR.Libraries.Utility;

public static partial class FixedPhrase
{
    /// <summary>Puts the first value in place of each "%1", the second in place of each "%2", and so on.</summary>
    public static string Format(string text, params object?[] args)
    {
        for (var i = 0; i < args.Length; i++) text = text.Replace($"%{i + 1}", $"{args[i]}");
        return text;
    }

    public static string Get(FixedPhraseType phraseType, params object?[] args) => Format(Get(phraseType), args);

    /// <summary>Takes the texts from another table: a line for each key, and a column for each language.</summary>
    public static void SetupCSV(TextAsset? asset)
    {
        if (Read(asset) is { } texts) World.State<Table>().Texts = texts;
        else Debug.LogError("CSVから定型文の読み込みに失敗しました。");
    }
}
