namespace ONYR.UI.Scenes.Myroom;

/// <summary>The glow around the chosen icon.</summary>
public sealed class MyroomIconSelectCursor : ComponentBase
{
    private const int DEFAULT_SPREAD_SIZE = 24;

    [Authored] private TweenAlpha? AlphaTween { get; set; }
    [Authored] private Sprite? CursorSprite { get; set; }

    /// <summary>How much larger than the icon it is.</summary>
    public int SpreadSize { get; set; } = DEFAULT_SPREAD_SIZE;

    private Sprite Shown => CursorSprite.Exists() ? CursorSprite : CursorSprite = GetComponent<Sprite>()!;

    public void SetSize(int iconSize) => Shown.SetSize(new(iconSize + SpreadSize));
    public void SetDepth(int depth) => Shown.Depth = depth;

    protected override void OnEnabled() => AlphaTween.PlayAnew();
}
