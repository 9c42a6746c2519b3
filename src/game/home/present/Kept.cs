/*
 * Passes a hold press on a present's row to its icon.
 */
namespace ONYR.UI.Scenes.Myroom.Present;

public partial class PresentItem
{
    public void OnIconHoldPress() => Icon.OnHoldPressIcon();
}
