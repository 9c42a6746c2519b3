/*
 * Looks up the colour authored for a ColorType by going through the list in order, so the first of
 * two entries for the same type wins. A type without an entry logs a message and gives white.
 */
namespace ONYR.UI.Utility.Battle;

public enum ColorType { White, CustomRed, CustomOrenge, CustomGreen, CustomPurple, CustomBlue, CustomYellow, CustomGray }

/// <summary>The colours of damage numbers.</summary>
public sealed class ColorDefine : ComponentBase
{
    public sealed class CustomColor
    {
        [Authored] public Colour color { get; set; }
        [Authored] public ColorType colorType { get; set; }
    }

    [Authored] private CustomColor[] CustomColorList { get; set; } = [];

    public Colour GetColor(ColorType type)
    {
        foreach (var entry in CustomColorList)
            if (entry.colorType == type) return entry.color;
        Debug.Log("Custom color is not set");
        return Colour.White;
    }
}
