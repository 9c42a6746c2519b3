/*
 * Shows the name, amount and thumbnail of one bonus. The bonus window's controller makes these
 * items, and calls Release before it destroys them.
 */
namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>One of the goods that came with a draw.</summary>
public sealed class GachaResultBonusListItem : ComponentBase
{
    [Authored] private TextureLoader IconTextureLoader { get; set; } = null!;
    [Authored] private Label GoodsInformationLabel { get; set; } = null!;

    public void Setup(ExecuteGachaResponseData.ReceiveBonusData bonus)
    {
        Release();
        // The old picture is already released here, so an unknown goods type shows none, and
        // leaves the label as it was.
        if (MasterData.GetGoodsTypeDefine(bonus.goods_type_id) is null) return;
        var name = ResourceSetting.Text.GetGoodsName(bonus.goods_type_id, bonus.goods_id);
        GoodsInformationLabel.Text = string.Format(GachaConst.GACHA_RESULT_BONUS_INFORMATION_TEXT_FORMAT, name, bonus.amount);
        WantedPicture.Show(IconTextureLoader, ImageResourceSetting.Goods.GetGoodsThumbName(bonus.goods_type_id, bonus.goods_id));
    }

    public void Release() => WantedPicture.Release(IconTextureLoader);
}
