/*
 * Shows the coin's picture: the named texture, or the thumbnail for coins when the name is null or
 * empty.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed partial class CoinIcon : PictureIcon
{
    public Task SetupAsync(int iconSize, int depth, string? iconTextureName) => Show(string.IsNullOrEmpty(iconTextureName)
        ? ImageResourceSetting.Goods.GetGoodsThumbName(GoodsDetail.TypeIdOf(GoodsTypeKind.COIN), 0) : iconTextureName, iconSize, depth);
}
