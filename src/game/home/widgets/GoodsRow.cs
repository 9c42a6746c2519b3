namespace ONYR.UI.Scenes.Myroom;

/// <summary>A row that shows goods: their icon, their name with the amount, and a line of text.</summary>
public class GoodsRow : ComponentBase
{
    private const int IconDepth = 3;

    [Authored] public GoodsIcon Icon { get; private set; } = null!;
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;
    [Authored] private int IconSize { get; set; } = 96;

    public void Show(int goodsTypeId, int goodsId, int amount, string explanation)
    {
        NameLabel.Text = ResourceSetting.Text.GetGoodsNameAndAmount(goodsTypeId, goodsId, amount);
        ExplanationLabel.Text = explanation;
        Icon.Setup(goodsTypeId, goodsId, IconSize, IconDepth, OnyrPanelDepth.OverlayScreen, isEnableInteract: true, null);
    }

    public virtual void Release() => Icon.Release();
}
