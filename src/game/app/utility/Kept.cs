namespace ONYR.Libraries.Utility;

public static partial class FixedPhrase
{
    /// <summary>Takes the texts from another table: a line for each key, and a column for each language.</summary>
    public static void SetupCSV(TextAsset? asset)
    {
        if (Read(asset) is { } texts) World.State<Table>().Texts = texts;
        else Debug.LogError("CSVから定型文の読み込みに失敗しました。");
    }
}
