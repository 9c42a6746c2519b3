namespace ONYR.UI.Scenes.Myroom.Chat;

/// <summary>
/// Keeps a line as long as the gap between two objects, and longer by its own X. The line is drawn upright and turned on its side.
/// </summary>
public sealed class ChatLineScaleAdjuster : ComponentBase
{
    [Authored] private UIWidget LineSprite { get; set; } = null!;
    [Authored] private SceneObject LeftTarget { get; set; } = null!;
    [Authored] private SceneObject RightTarget { get; set; } = null!;

    protected override void AfterFrame() => LineSprite.Height = (int)MathF.Floor(
        RightTarget.Transform.LocalPosition.X - LeftTarget.Transform.LocalPosition.X + LineSprite.Transform.LocalPosition.X);
}
