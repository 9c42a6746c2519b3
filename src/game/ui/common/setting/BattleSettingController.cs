/*
 * Shows the saved settings for fights and stores what the player changes. Setup reads them from
 * BattleMenuSetting into the buttons, the check box and the camera's marks; the callable methods
 * go the other way, and each store is saved at once. The panel keeps no copy of a choice. The
 * camera is saved as a field of view and not as a step, so its step is looked up in
 * CameraPositionList whenever it is needed.
 */
using static ONYR.UI.Common.Setting.SettingConst;

namespace ONYR.UI.Common.Setting;

/// <summary>The panel with the settings for fights, in the home's menu and during a raid.</summary>
public sealed class BattleSettingController : Component
{
    /// <summary>Where the panel shows.</summary>
    public enum BattleSettingLayoutType { MENU = 1, BATTLE = 2 }

    /// <summary>The height of the graphics group, with the choice of effects and without it.</summary>
    public enum GraphicBgHeight { L = 270, S = 170 }

    private static readonly float[] usualPositions =
        [CAMERA_POSITION_VALUE_1, CAMERA_POSITION_VALUE_2, CAMERA_POSITION_VALUE_3, CAMERA_POSITION_VALUE_4, CAMERA_POSITION_VALUE_5];

    /// <summary>Stacks the groups.</summary>
    [Authored] private Table? UiTable { get; set; }

    /// <summary>What switches on the panel starts anew after each layout. The template has no such thing at present.</summary>
    [Authored] public InfomationSwitchAnimationController? AnimationCtrl { get; set; }
    [Authored] private UIWidget GraphicSettingBgSprite { get; set; } = null!;
    [Authored] private SceneObject GraphicButtonRoot { get; set; } = null!;
    [Authored] private RadioButtonController GraphicDisplaySettingButtonCtrl { get; set; } = null!;
    [Authored] private RadioButtonController HandednessSettingButtonCtrl { get; set; } = null!;
    [Authored] private UICheckBox GraphicSettingMysteryCutInCheckBox { get; set; } = null!;

    /// <summary>Counts when there are five of them.</summary>
    [Authored("cameraPositionList")] private float[] OwnPositions { get; set; } = [];

    /// <summary>The marks for how near the camera is.</summary>
    [Authored] private Sprite[] CameraPositionExperienceList { get; set; } = [];
    [Authored] private BattleSettingSelectTypeButton CameraPositionPlusButton { get; set; } = null!;
    [Authored] private BattleSettingSelectTypeButton CameraPositionMinusButton { get; set; } = null!;

    /// <summary>
    /// A list of the wrong length is passed over as a whole, so an index that MoveCamera accepts
    /// fits whichever list is used.
    /// </summary>
    public float[] CameraPositionList => OwnPositions.Length == CAMERA_POSITION_MAX_COUNT ? OwnPositions : usualPositions;

    /// <summary>No layout offers the choice of effects at present.</summary>
    public static bool IsShowGraphicButton(BattleSettingLayoutType layoutType) => false;

    /// <summary>
    /// The layout decides only about the graphics group and how soon the table is laid out; the
    /// other two groups are the same everywhere.
    /// </summary>
    public void Setup(BattleSettingLayoutType layoutType)
    {
        SetupGraphicSetting(IsShowGraphicButton(layoutType), layoutType);
        SetupHandednessSetting();
        SetupCameraSetting();
    }

    public void SetupGraphicSetting(bool isShowButton, BattleSettingLayoutType layoutType)
    {
        GraphicButtonRoot.SetActive(isShowButton);
        if (isShowButton) GraphicDisplaySettingButtonCtrl.InitButtonSelectState((int)BattleMenuSetting.GraphicSetting);
        // Setup passes false for both layouts at present, which makes the height 170.
        GraphicSettingBgSprite.Height = (int)(isShowButton ? GraphicBgHeight.L : GraphicBgHeight.S);
        // Comes after the buttons and the height are set, because the stacking depends on them.
        RepositionUI(isSoon: layoutType == BattleSettingLayoutType.BATTLE);
        // Only shows what is saved, so the check box is told not to report it as a change.
        GraphicSettingMysteryCutInCheckBox.SetCheckStatus(BattleMenuSetting.IsShowMysteryCutin, isNotify: false);
    }

    /// <summary>
    /// The enum's number serves as the button's index, and OnChangeHandednessSetting casts it back,
    /// so buttons and enum values have to agree.
    /// </summary>
    public void SetupHandednessSetting() => HandednessSettingButtonCtrl.InitButtonSelectState((int)BattleMenuSetting.Handedness);

    public void SetupCameraSetting()
    {
        // Looked up once, so that the marks and both buttons show the same step.
        var step = CameraStep;
        SetExperience(step);
        CameraPositionPlusButton.UpdatePlus(step);
        CameraPositionMinusButton.UpdateMinus(step);
    }

    public void SetExperience(int step) => CameraPositionExperienceList.ShowLevel(step);

    public void RepositionUI(bool isSoon = false)
    {
        if (!UiTable.Exists()) return;
        // Hooked up before the layout is asked for, so that its end can't be missed.
        UiTable.LaidOut.AddOnce(RestartAnimation);
        if (isSoon) UiTable.LayOutSoon();
        else UiTable.LayOut();
    }

    private void RestartAnimation()
    {
        // Taken off again, so that a layout started by someone else doesn't restart the animation.
        // The table exists here, since only RepositionUI adds this call.
        UiTable!.LaidOut.Remove(RestartAnimation);
        if (AnimationCtrl.Exists()) AnimationCtrl.RestartAnimation();
    }

    /// <summary>From 1; 0 for a position that is not in the list.</summary>
    public int GetCameraPositionStep(float cameraPosition) => Array.IndexOf(CameraPositionList, cameraPosition) + 1;

    /// <summary>
    /// Steps count from 1 and indices from 0, so step 3 is index 2 before the constant is added. A
    /// saved value outside the list has step 0 and starts from -1.
    /// </summary>
    [Callable] public void OnClickPlusButton() => MoveCamera(CameraStep - 1 + CAMERA_POSITION_ADD_VALUE);
    /// <summary>
    /// Here the constant is taken from the step itself, not from the index as with the plus button.
    /// </summary>
    [Callable] public void OnClickMinusButton() => MoveCamera(CameraStep - CAMERA_POSITION_SUBTRACT_VALUE);

    [Callable]
    public void OnChangeMysteryCutInToggle()
    {
        var isShown = GraphicSettingMysteryCutInCheckBox.CheckStatus;
        // The setter writes to disk on every call, so an unchanged state is not passed on.
        if (isShown != BattleMenuSetting.IsShowMysteryCutin) BattleMenuSetting.IsShowMysteryCutin = isShown;
    }

    [Callable]
    public void OnChangeHandednessSetting(int selectionIndex)
    {
        var chosen = (BattleUIPlacementType)selectionIndex;
        // The setter also calls OnChangeHandedness, even for an equal value; the comparison spares
        // a running fight that call.
        if (chosen != BattleMenuSetting.Handedness) BattleMenuSetting.Handedness = chosen;
    }

    [Callable]
    public void OnChangeGraphicDisplaySetting(int selectionIndex)
    {
        var chosen = (GraphicSetting)selectionIndex;
        // A new choice takes effect at once, as the setter runs BattleMenuSetting.Setup after
        // saving.
        if (chosen != BattleMenuSetting.GraphicSetting) BattleMenuSetting.GraphicSetting = chosen;
    }

    private int CameraStep => GetCameraPositionStep(BattleMenuSetting.CameraZoom);

    private void MoveCamera(int index)
    {
        // A step past either end of the list changes nothing and makes no sound.
        if (index is < 0 or >= CAMERA_POSITION_MAX_COUNT) return;
        // Stores the list's own number, because GetCameraPositionStep finds a step only by an
        // exact match.
        BattleMenuSetting.CameraZoom = CameraPositionList[index];
        // Reads the saved value back, so it has to follow the store; otherwise the marks and
        // buttons would show the old step.
        SetupCameraSetting();
        OnyrSound.Instance.PlaySE(OutGameSEKind.COUNTER_VALUE_CHANGE);
    }
}
