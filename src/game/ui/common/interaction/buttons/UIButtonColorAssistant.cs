namespace ONYR.UI.Common;

/// <summary>Gives further sprites the tint that a button gives its own. At present only a gallery shows it.</summary>
public sealed class UIButtonColorAssistant : ComponentBase
{
    private Colour saveColor = Colour.Clear;

    [Authored] public Sprite? ButtonSprite { get; set; }
    [Authored] public Sprite[] SpriteList { get; set; } = [];

    protected override void AfterFrame()
    {
        if (!ButtonSprite.Exists() || ButtonSprite.Colour == saveColor) return;
        saveColor = ButtonSprite.Colour;
        foreach (var sprite in SpriteList) sprite.Colour = saveColor;
    }
}
