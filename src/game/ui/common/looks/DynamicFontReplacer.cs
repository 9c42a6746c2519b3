namespace ONYR.UI.Common;

/// <summary>Gives the fonts that labels name their real ones, which come from the content server.</summary>
public sealed partial class DynamicFontReplacer : ComponentBase
{
    /// <summary>A font that labels name, and what it is called on the content server.</summary>
    public sealed class DynamicFontRefsData
    {
        [Authored] public Font? FontRefs { get; set; }
        [Authored] public string FontName { get; set; } = "";
    }

    /// <summary>The fonts for one kind of build.</summary>
    public sealed class LoadFontInfomation
    {
        [Authored] public FontLoader FontLoader { get; set; } = null!;
        [Authored] public DynamicFontRefsData[] DynamicFonts { get; set; } = [];
        [Authored] public SequenceType SequenceType { get; set; }
    }

    private LoadFontInfomation? selected;

    [Authored("systemFont")] public Font? systemFontGetter { get; private set; }
    [Authored("loadFontInfos")] public LoadFontInfomation[] fontInfoGetter { get; private set; } = [];

    /// <summary>Chooses the fonts; labels change once they have loaded.</summary>
    public void ReplaceDynamicFont(SequenceType type)
    {
        if (Array.Find(fontInfoGetter, info => info.SequenceType == type) is { } found) selected = found;
        else Debug.LogError("シーケンスタイプに合ったフォント情報が設定されていません：" + type);
    }

    /// <summary>The font that labels name, or the built-in one when there is no such font.</summary>
    public Font? GetUIFont(string? fontName) => Find(selected, fontName) is Font found ? found : systemFontGetter;

    internal static Font? Find(LoadFontInfomation? fonts, string? fontName) =>
        !string.IsNullOrEmpty(fontName)
            && Array.Find(fonts?.DynamicFonts ?? [], font => font.FontName == fontName) is { FontRefs: Font found } ? found : null;
}
