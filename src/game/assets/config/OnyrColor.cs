namespace ONYR.Config;

/// <summary>Colours of widgets that are on, off or wrong.</summary>
public static class OnyrColor
{
    public static readonly Colour SpriteEnable = Colour.White;
    public static readonly Colour SpriteDisable = new(0.5f, 0.5f, 0.5f);
    public static readonly Colour LabelEnable = Colour.White;
    public static readonly Colour LabelDisable = new(0.5f, 0.5f, 0.5f);
    public static readonly Colour LabelError = Colour.FromBytes(255, 76, 76);
}
