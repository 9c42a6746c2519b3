namespace ONYR.UI.Scenes.Myroom;

/// <summary>A row that shows goods: their icon, their name with the amount, and a line of text.</summary>
public class GoodsRow : ComponentBase
{
    [Authored] public GoodsIcon Icon { get; private set; } = null!;
    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;

    public void Show(int goodsTypeId, int goodsId, int amount, string explanation, int iconSize = 115, int iconDepth = 3)
    {
        NameLabel.Text = ResourceSetting.Text.GetGoodsNameAndAmount(goodsTypeId, goodsId, amount);
        ExplanationLabel.Text = explanation;
        Icon.Setup(goodsTypeId, goodsId, iconSize, iconDepth, OnyrPanelDepth.OverlayScreen, isEnableInteract: true, null);
    }

    public virtual void Release() => Icon.Release();
}
