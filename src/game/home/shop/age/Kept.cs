/*
 * Disables a selected age button and swaps the "_off_" in its sprite name for "_on_", or the
 * reverse.
 */
namespace ONYR.UI.Scenes.Myroom.Shop;

public partial class AgeAuthButton
{
    public void SetButtonSelectStatus(bool isSelect)
    {
        AgeButton.Enabled = !isSelect;
        var name = ButtonTextSprite.SpriteName;
        ButtonTextSprite.SpriteName = isSelect ? name.Replace("_off_", "_on_") : name.Replace("_on_", "_off_");
    }
}
