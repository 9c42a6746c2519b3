/*
 * Holds what the reward icons of a sheet have in common. A subclass calls Take with the goods, the
 * stamp and the touch action, and only then ShowPicture, which finds the picture by the goods kept
 * there. A press runs the action, and a hold opens the detail window for that kind of goods.
 */
namespace ONYR.UI.Scenes.Myroom.LoginBonus;

/// <summary>A reward on a login sheet. It gets a stamp, passes a touch on to the guide, and tells about itself when it is held.</summary>
public abstract class LoginBonusItemBase : ComponentBase
{
    /// <summary>Lifts an item's window within its layer.</summary>
    private const int ItemWindowDepthOffset = 5;

    private int goodsTypeId, goodsId;
    /// <summary>
    /// True from a hold until its opening has ended, so that a second hold doesn't open another
    /// window.
    /// </summary>
    private bool isOpenDetail;

    [Authored] public SceneObject AlreadyStampObject { get; set; } = null!;
    [Authored] protected TextureLoader Picture { get; set; } = null!;
    [Authored] private OnyrHoldButton HoldButton { get; set; } = null!;

    protected Action? OnNormalPress { get; private set; }

    protected void Take(int typeId, int id, bool isStamped, Action? onNormalPress)
    {
        (goodsTypeId, goodsId) = (typeId, id);
        AlreadyStampObject.SetActive(isStamped);
        // The first action given stays. Later calls, one for each line of the guide, don't replace
        // it.
        OnNormalPress ??= onNormalPress;
        (HoldButton.OnNormalPress, HoldButton.OnHoldPress) = (OnPressItem, OnIconHoldPress);
    }

    protected void ShowPicture(Action ended) =>
        WantedPicture.Show(Picture, ImageResourceSetting.Goods.GetGoodsThumbName(goodsTypeId, goodsId), ended);

    public virtual void OnPressItem() => OnNormalPress?.Invoke();

    public void OnIconHoldPress()
    {
        if (isOpenDetail || NavigationHelper.IsTransition()) return;
        OnyrSound.Instance.PlaySE(OutGameSEKind.ICON_HOLD_PRESS);
        // Goods of an unknown or invalid type open nothing, and the empty task ends at once.
        var opening = MasterData.GetGoodsTypeDefine(goodsTypeId)?.Kind switch
        {
            null or GoodsTypeKind.INVALID => Task.Empty(),
            GoodsTypeKind.UNIT => OpenUnitDetailWindow(),
            GoodsTypeKind.WEAPON => OpenWeaponDetailWindow(),
            _ => OpenItemDetailWindow(),
        };
        // Set before the routine starts. The other way round, a task that ends at once would clear
        // the flag first, and it would then stay set.
        isOpenDetail = true;
        StartRoutine(opening.OnEnd(() => isOpenDetail = false));
    }

    public Task OpenUnitDetailWindow() => NavigationHelper.GoToWindowAsync<UnitDetailWindow>(GoodsDetail.Of(MasterData.Unit[goodsId]));

    public Task OpenWeaponDetailWindow() =>
        GoodsDetail.OpenAsync(GoodsDetail.TypeIdOf(GoodsTypeKind.WEAPON), goodsId, OnyrPanelDepth.OverlayUI)!;

    public Task OpenItemDetailWindow() => NavigationHelper.GoToWindowAsync<ItemDetailWindow>(new ItemDetailWindowParameter
    {
        goodsId = goodsId,
        goodsTypeId = goodsTypeId,
        windowPanelDepth = (int)OnyrPanelDepth.OverlayUI,
        windowPanelDepthOffset = ItemWindowDepthOffset,
        disableBackKey = false,
    });

    public void Release()
    {
        goodsTypeId = goodsId = 0;
        WantedPicture.Release(Picture);
    }
}
