namespace Widget.Extensions;

/// <summary>Changes the font of all shown labels below an object.</summary>
public sealed class UIFontSetting : ComponentBase
{
    [Authored] public Font? SettingFont { get; set; }

    public void SetLabelFont(SceneObject target, bool isEmptyOnly) => SetLabelFont(target, SettingFont, isEmptyOnly);

    public static void SetLabelFont(SceneObject target, Font? font, bool isEmptyOnly)
    {
        foreach (var label in target.GetComponentsInChildren<Label>())
            if (!isEmptyOnly || !label.Font.Exists()) label.Font = font;
    }

    public static void SetDefaultLabelFont(SceneObject target, bool isEmptyOnly) => SetLabelFont(target, null, isEmptyOnly);

    /// <summary>Labels without a font show the plain one.</summary>
    public static void DisconnectLabelFont(SceneObject target) => SetLabelFont(target, null, isEmptyOnly: false);
}
