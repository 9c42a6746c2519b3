namespace ONYR.UI.Common.Setting;

/// <summary>The button that moves the battle's camera one step. It turns grey at its end of the row.</summary>
public sealed class BattleSettingSelectTypeButton : ComponentBase
{
    [Authored] private Button BaseButton { get; set; } = null!;

    public void UpdatePlus(int step) => BaseButton.SetPressable(step < SettingConst.CAMERA_POSITION_MAX_COUNT);

    public void UpdateMinus(int step) => BaseButton.SetPressable(step > SettingConst.CAMERA_POSITION_MIN_COUNT);
}
