namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Paper whose height depends on what it says. Its content hangs from the upper edge or stands on the lower one.</summary>
public sealed class PopupFrame : ComponentBase
{
    [Authored] private Sprite Paper { get; set; } = null!;
    [Authored] private SceneObject[] Top { get; set; } = [];
    [Authored] private SceneObject[] Bottom { get; set; } = [];
    [Authored] private int DefaultHeight { get; set; }

    /// <summary>The line that warns of losing a valuable weapon.</summary>
    [Authored] private SceneObject? WarningObject { get; set; }

    public void ShowWarning(bool isShown, int warningHeight, int addedHeight = 0)
    {
        WarningObject.SetShown(isShown);
        SetHeight(DefaultHeight + addedHeight + (isShown ? warningHeight : 0));
    }

    protected override void Created() => SetHeight(DefaultHeight);

    private void SetHeight(int height)
    {
        Paper.Height = height;
        foreach (var part in Top) part.Transform.SetLocalY(height / 2f);
        foreach (var part in Bottom) part.Transform.SetLocalY(-height / 2f);
    }
}
