namespace ONYR.UI.Utility.Battle;

/// <summary>Small moves on the parts of a template. A part that the template leaves out is skipped.</summary>
internal static class HudParts
{
    /// <summary>Shows an effect from its beginning, also one that is still playing.</summary>
    public static void ShowAnew(this SceneObject? effect)
    {
        effect.SetShown(false);
        effect.SetShown(true);
    }

    public static void SetOpacity(this UIWidget? widget, float alpha)
    {
        if (widget.Exists()) widget.Alpha = alpha;
    }

    /// <summary>An empty name hides the sprite.</summary>
    public static void ShowPicture(this Sprite? sprite, string name)
    {
        if (!sprite.Exists()) return;
        sprite.SpriteName = name;
        sprite.SetShown(name.Length > 0);
    }
}
