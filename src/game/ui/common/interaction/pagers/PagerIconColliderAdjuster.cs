namespace ONYR.UI.Common.Interaction;

/// <summary>Makes the touch area of a pager's arrow larger than its picture, once. At present only a gallery shows it.</summary>
public sealed class PagerIconColliderAdjuster : ComponentBase
{
    public enum IconType { NORMAL_ARROW = 0 }

    private static readonly Dictionary<IconType, Vector2> ICON_SIZE_TABLE = new() { [IconType.NORMAL_ARROW] = new(2.1f, 1.6f) };

    [Authored("iconType")] public IconType Type { get; set; }

    protected override void Started()
    {
        if (GetComponentInChildren<Sprite>() is Sprite sprite)
            GetComponent<TouchArea>()!.Size = new Vector2(sprite.Width, sprite.Height) * ICON_SIZE_TABLE[Type];
        else Debug.Log("ページャーアイコンが設定されていません");
        RemoveComponent(this);
    }
}
