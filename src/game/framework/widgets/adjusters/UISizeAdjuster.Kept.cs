namespace Widget.Extensions;

/// <summary>Makes the widget on its object large enough for any screen.</summary>
public sealed class UISizeAdjuster : ComponentBase
{
    /// <summary>There is only this one.</summary>
    public enum SizeStyle { SCREEN_SIZE = 0 }

    [Authored] public SizeStyle Style { get; set; }

    protected override void Created() => GetComponent<UIWidget>()!.SetSize(GameScreen.Size);
}
