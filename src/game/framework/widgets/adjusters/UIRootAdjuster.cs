namespace Widget.Extensions;

/// <summary>
/// On the root of a UI: brings layout units to the size of the world, and knows how much of the layout the screen shows.
/// Content is laid out for the base size; the adjusters below move and stretch what belongs to an edge.
/// </summary>
public sealed partial class UIRootAdjuster : ComponentBase
{
    /// <summary>Whole layout units, as the screen shows them.</summary>
    public int ScreenWidth => (int)GameScreen.LayoutWidth;
    public int ScreenHeight => (int)GameScreen.LayoutHeight;

    protected override void Created() => UpdateManualScreenSize();

    public void UpdateManualScreenSize() => Transform.LocalScale = new(GameScreen.WorldPerUnit);
}
