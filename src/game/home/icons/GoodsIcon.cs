namespace ONYR.UI.Scenes.Myroom;

/// <summary>The icon of anything that players can own. Touched, it shows what the thing is.</summary>
public sealed partial class GoodsIcon : ComponentBase
{
    private readonly PooledPictures pictures = new();
    private string prevTextureName = "";
    private bool isOpenDetailWindow;
    private Colour iconColor = Colour.White;
    private int iconDepth;
    private OnyrPanelDepth detailDepth = OnyrPanelDepth.OverlayScreen;

    [Authored] private TextureLoader IconTextureLoader { get; set; } = null!;

    /// <summary>Stand in for the picture until it has come: one for units, one for all else.</summary>
    [Authored] private Sprite? LoadingCircleIconSprite { get; set; }
    [Authored] private Sprite? LoadingSquareIconSprite { get; set; }
    [Authored] private OnyrHoldButton? HoldButton { get; set; }
    [Authored] private ButtonInteractAnimation? ButtonAnimation { get; set; }
    [Authored("frame")] private RarityFrame? RarityFrame { get; set; }

    public int GoodsId { get; private set; }
    public int GoodsTypeId { get; private set; }

    /// <summary>False lets touches open nothing.</summary>
    public bool IsTouchable { get; set; } = true;

    /// <summary>Opens another window than the usual one for such goods.</summary>
    public Func<Task?>? DetailOpener { get; set; }

    /// <summary>Goods that already show stay as they are, whatever else is asked for.</summary>
    /// <param name="goodsTypeId">The kind of goods, from the master data.</param>
    /// <param name="goodsId">Which of the kind.</param>
    /// <param name="size">Of the picture.</param>
    /// <param name="depth">Of the picture.</param>
    /// <param name="detailDepth">The layer of the window that tells about an item.</param>
    /// <param name="isEnableInteract">Whether it shrinks under a finger.</param>
    /// <param name="onComplete">Called when the picture had to be loaded, and has come. Nobody asks for it at present.</param>
    public void Setup(int goodsTypeId, int goodsId, int size, int depth, OnyrPanelDepth detailDepth, bool isEnableInteract,
        Action? onComplete)
    {
        (this.detailDepth, GoodsId, GoodsTypeId) = (detailDepth, goodsId, goodsTypeId);
        var name = ImageResourceSetting.Goods.GetGoodsThumbName(goodsTypeId, goodsId);
        if (name == prevTextureName || name.Length == 0) return;
        prevTextureName = name;
        // While the new picture is on its way, the old one would be wrong.
        IconTextureLoader.Release();
        ShowLoadingSprite(size, depth);
        if (HoldButton.Exists()) HoldButton.OnHoldPress = OnHoldPressIcon;
        SetDrawSize(size);
        SetDepthValue(depth);
        if (ButtonAnimation.Exists()) ButtonAnimation.IsEnableInteract = isEnableInteract;
        if (RarityFrame.Exists()) RarityFrame.Show(GoodsDetail.RarityOf(goodsTypeId, goodsId), size, depth);
        pictures.Show(name, IconTextureLoader, isPooled =>
        {
            SetDepthValue(iconDepth);
            SetColor(iconColor);
            if (!isPooled && IconTextureLoader.IsUsed) onComplete?.Invoke();
        });
    }

    private void ShowLoadingSprite(int size, int depth)
    {
        LoadingCircleIconSprite.SetShown(false);
        LoadingSquareIconSprite.SetShown(false);
        var isUnit = MasterData.GetGoodsTypeDefine(GoodsTypeId)?.Kind == GoodsTypeKind.UNIT;
        if ((isUnit ? LoadingCircleIconSprite : LoadingSquareIconSprite) is not Sprite sprite) return;
        sprite.Depth = depth;
        sprite.Transform.LocalScale = new((float)size / ThumbnailIcon.TEMPLATE_SIZE);
        IconTextureLoader.LoadingDisplayObj = sprite.SceneObject;
    }

    public void Release()
    {
        pictures.Release(IconTextureLoader);
        prevTextureName = "";
    }

    public void SetDrawSize(int iconSize) => IconTextureLoader.DrawSize = new(iconSize);

    public void SetDepthValue(int depth)
    {
        iconDepth = depth;
        if (IconTextureLoader.Texture is TextureWidget picture) picture.Depth = depth;
    }

    public void SetColor(Colour color)
    {
        iconColor = color;
        if (IconTextureLoader.Texture is TextureWidget picture) picture.Colour = color;
    }

    [Callable] public void OnPressIcon() => OpenDetail(OutGameSEKind.ICON_SELECT);
    public void OnHoldPressIcon() => OpenDetail(OutGameSEKind.ICON_HOLD_PRESS);

    private void OpenDetail(OutGameSEKind sound)
    {
        // The click at the end of a hold opens nothing more.
        if (!IsTouchable || isOpenDetailWindow || NavigationHelper.IsExistTransitionObject()) return;
        OnyrSound.Instance.PlaySE(sound);
        if ((DetailOpener is null ? GoodsDetail.OpenAsync(GoodsTypeId, GoodsId, detailDepth) : DetailOpener()) is not { } open) return;
        isOpenDetailWindow = true;
        StartRoutine(open.OnEnd(() => isOpenDetailWindow = false));
    }

    protected override void Destroyed() => Release();
}
