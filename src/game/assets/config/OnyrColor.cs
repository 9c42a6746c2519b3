namespace ONYR.Config;

/// <summary>Colours of widgets that are on, off or wrong.</summary>
public static partial class OnyrColor
{
    public static readonly Colour LabelEnable = Colour.White;
    public static readonly Colour LabelDisable = new(0.5f, 0.5f, 0.5f);
}
