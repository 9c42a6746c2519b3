namespace ONYR.UI.Common.Interaction;

/// <summary>The icon that stands for a page and is lit while that page shows. On a page itself it only keeps the page's number.</summary>
public sealed class PagePositionAnnounceItem : ComponentBase
{
    [Authored] public Sprite? PageIconSprite { get; set; }
    [Authored] public string ActiveSpriteName { get; set; } = "";
    [Authored] public string InactiveSpriteName { get; set; } = "";

    public int pageNumber { get; set; }

    public void SetIconColor(bool state)
    {
        if (PageIconSprite.Exists()) PageIconSprite.SetSpriteName(state ? ActiveSpriteName : InactiveSpriteName);
    }
}
