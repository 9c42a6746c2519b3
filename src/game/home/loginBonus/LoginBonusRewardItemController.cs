using static ONYR.UI.Scenes.Myroom.LoginBonus.Const.LoginBonusConst;

namespace ONYR.UI.Scenes.Myroom.LoginBonus;

/// <summary>One day of the sheet.</summary>
public sealed class LoginBonusRewardItemController : LoginBonusItemBase
{
    private int loginBonusSerifListCount;

    /// <summary>Holds the glow while the icon is framed.</summary>
    [Authored] public SceneObject FrameObject { get; set; } = null!;
    [Authored] private Label ItemNumLabel { get; set; } = null!;
    [Authored] private Label DaysLabel { get; set; } = null!;

    /// <summary>Called when the picture has come, or was found missing.</summary>
    public Action<TextureWidget?>? OnLoadComplete { get; set; }

    public void Setup(int keyGoodsTypeId, int keyGoodsId, int amount, int days, bool isFrame, bool isAlreadyGetItem, int serifListCount,
        int pageCount, Action? onNormalPress)
    {
        // Only the stamp that comes down before the player's eyes moves.
        var isFresh = pageCount > (int)PageCount.PAGE_1 && isAlreadyGetItem && !AlreadyStampObject.ActiveSelf;
        Take(keyGoodsTypeId, keyGoodsId, isAlreadyGetItem, onNormalPress);
        if (isFresh) AlreadyStampObject.GetComponent<ClipPlayer>()!.Play();
        loginBonusSerifListCount = serifListCount;
        (DaysLabel.Text, ItemNumLabel.Text) = (string.Format(DAY_TEXT_FORMAT, days), string.Format(ITEM_NUM_TEXT_FORMAT, amount));
        Picture.SetTextureDepth(ITEM_DEPTH);
        ItemNumLabel.Depth = isFrame ? ITEM_EXPANSION_NUM_LABEL_DEPTH : ITEM_NUM_LABEL_DEPTH;
        if (pageCount == (int)PageCount.PAGE_1) ShowPicture(() => OnLoadComplete?.Invoke(Picture.Texture));
    }

    public override void OnPressItem()
    {
        if (loginBonusSerifListCount != 0) base.OnPressItem();
    }
}
