namespace ONYR.UI.Scenes.Myroom;

public sealed class CoinIcon : PictureIcon
{
    public void Setup(int iconSize, int depth) => SetupAsync(iconSize, depth, null);

    public Task SetupAsync(int iconSize, int depth, string? iconTextureName) => Show(string.IsNullOrEmpty(iconTextureName)
        ? ImageResourceSetting.Goods.GetGoodsThumbName(GoodsDetail.TypeIdOf(GoodsTypeKind.COIN), 0) : iconTextureName, iconSize, depth);
}
