/*
 * Empties a row's icon root; the next Setup makes a new icon.
 */
namespace ONYR.UI.Scenes.Myroom.LuckyBox;

public partial class LuckyBoxRewardItem
{
    public void Release() => GoodsIconRoot.DestroyChildren();
}
