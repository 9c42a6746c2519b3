/*
 * Swaps the list of objects or of button texts in a switching control and applies ActiveNum to it
 * at once, so that the new entries match the current choice. Shorthands switch one item on or off.
 */
namespace ONYR.UI.Scenes.Myroom;

public partial class DisplaySwitchingButtonCtrl
{
    public void SetSwitchObject(IEnumerable<SceneObject> objList)
    {
        SwitchingItemList = [.. objList];
        SwitchingDisplayItem(ActiveNum);
    }

    public void SetButtonTextList(IEnumerable<string> textList)
    {
        SwitchingItemTextList = [.. textList];
        SetButtonText(ActiveNum);
    }
}

public partial class DisplaySwitchingCtr
{
    public void SwitchingStateOn(int itemNumber) => Show(itemNumber, true);
    public void SwitchingStateOff(int itemNumber) => Show(itemNumber, false);
}

public partial class InfomationSwitchAnimationData
{
    public int AnimatorLength => AnimatorControllerArray.Length;
}
