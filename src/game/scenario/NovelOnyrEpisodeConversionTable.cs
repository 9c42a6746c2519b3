namespace ONYR.UI.Scenes.Novel;

/// <summary>How episode numbers are written. At present only a gallery shows it.</summary>
public sealed class NovelOnyrEpisodeConversionTable : Asset
{
    public sealed class ConversionTable
    {
        [Authored] public int PrevConversionEpisodeNo { get; set; }
        [Authored] public string AfterConversionText { get; set; } = "";
    }

    [Authored] public ConversionTable[] ConvertionTableArray { get; set; } = [];

    public string GetConvertionText(int episodeNo) =>
        Array.Find(ConvertionTableArray, entry => entry.PrevConversionEpisodeNo == episodeNo)?.AfterConversionText ?? "";
}
