/*
 * Shows the thumbnail for money, always with goods id 0; Setup drops the task that SetupAsync
 * returns.
 */
namespace ONYR.UI.Scenes.Myroom;

public sealed class MoneyIcon : PictureIcon
{
    public void Setup(int iconSize, int depth) => SetupAsync(iconSize, depth);

    public Task SetupAsync(int iconSize, int depth) =>
        Show(ImageResourceSetting.Goods.GetGoodsThumbName(GoodsDetail.TypeIdOf(GoodsTypeKind.MONEY), 0), iconSize, depth);
}
