/*
 * Adds named entry points to the level-up controller, which pass level steps to its counter and
 * open the announcement of the highest level.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

public partial class UnitBuildupConfirmScreenController
{
    public void UpdatePlusMinusButton() => Counter.SetCounterValue(Operation.Level);
    public void ExecuteLevelUp() => Counter.OnPressPlus();
    public void ExecuteLevelDown() => Counter.OnPressMinus();
    public void OnClickPlusButton() => ExecuteLevelUp();
    public void OnHoldPressPlusButton() => ExecuteLevelUp();
    public void OnClickMinusButton() => ExecuteLevelDown();
    public void OnHoldPressMinusButton() => ExecuteLevelDown();

    public void OpenUnitLevelMaxAnnounceWindow()
    {
        // Cleared before the window takes this parameter along as its way back.
        screenParam.isCheckLevelMax = false;
        NavigationHelper.GoToWindow<UnitBuildupLevelMaxAnnounceWindow>(LevelMaxAnnouncement());
    }
}
