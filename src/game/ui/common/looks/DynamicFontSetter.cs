namespace ONYR.UI.Common;

/// <summary>A label and the name of the font that it wants.</summary>
public sealed class UseFont
{
    [Authored] public Label TargetLabel { get; set; } = null!;
    [Authored] public string FontName { get; set; } = "";
}

/// <summary>Gives labels their fonts by name. At present only a gallery shows it.</summary>
public sealed class DynamicFontSetter : ComponentBase
{
    [Authored] public UseFont[] FontArray { get; set; } = [];

    protected override void Started() => SetFont();

    public void SetFont()
    {
        if (FindObject<DynamicFontReplacer>() is not DynamicFontReplacer replacer) return;
        foreach (var use in FontArray)
        {
            if (DynamicFontReplacer.Find(replacer.fontInfoGetter.FirstOrDefault(), use.FontName) is Font font) use.TargetLabel.Font = font;
            else if (!use.TargetLabel.Font.Exists()) use.TargetLabel.Font = replacer.systemFontGetter;
        }
    }
}
