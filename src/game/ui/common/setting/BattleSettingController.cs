using ONYR.Config.Const;

namespace ONYR.UI.Common.Setting;

/// <summary>The panel with the settings for fights, in the home's menu and during a raid.</summary>
public sealed class BattleSettingController : Component
{
    /// <summary>Where the panel shows.</summary>
    public enum BattleSettingLayoutType { MENU = 1, BATTLE = 2 }

    /// <summary>From far to near.</summary>
    private static readonly float[] usualPositions = [50, 47.5f, 45, 42.5f, 40];

    [Authored] private RadioButtonController? GraphicDisplaySettingButtonCtrl { get; set; }
    [Authored] private RadioButtonController HandednessSettingButtonCtrl { get; set; } = null!;
    [Authored] private UICheckBox GraphicSettingMysteryCutInCheckBox { get; set; } = null!;

    /// <summary>Counts when there are five of them.</summary>
    [Authored("cameraPositionList")] private float[] OwnPositions { get; set; } = [];

    /// <summary>The marks for how near the camera is.</summary>
    [Authored] private Sprite[] CameraPositionExperienceList { get; set; } = [];
    [Authored] private Button CameraPositionPlusButton { get; set; } = null!;
    [Authored] private Button CameraPositionMinusButton { get; set; } = null!;

    public float[] CameraPositionList => OwnPositions.Length == SettingConst.CAMERA_POSITION_MAX_COUNT ? OwnPositions : usualPositions;

    /// <summary>No layout offers the choice of effects at present.</summary>
    public static bool IsShowGraphicButton(BattleSettingLayoutType layoutType) => false;

    public void Setup(BattleSettingLayoutType layoutType)
    {
        if (GraphicDisplaySettingButtonCtrl is RadioButtonController graphics)
        {
            graphics.SceneObject.SetActive(IsShowGraphicButton(layoutType));
            graphics.InitButtonSelectState((int)BattleMenuSetting.GraphicSetting);
        }
        GraphicSettingMysteryCutInCheckBox.SetCheckStatus(BattleMenuSetting.IsShowMysteryCutin, isNotify: false);
        HandednessSettingButtonCtrl.InitButtonSelectState((int)BattleMenuSetting.Handedness);
        ShowCamera();
    }

    /// <summary>From 1; 0 for a position that is not in the list.</summary>
    public int GetCameraPositionStep(float cameraPosition) => Array.IndexOf(CameraPositionList, cameraPosition) + 1;

    [Callable] public void OnClickPlusButton() => MoveCamera(1);
    [Callable] public void OnClickMinusButton() => MoveCamera(-1);

    [Callable]
    public void OnChangeMysteryCutInToggle()
    {
        var isShown = GraphicSettingMysteryCutInCheckBox.CheckStatus;
        if (isShown != BattleMenuSetting.IsShowMysteryCutin) BattleMenuSetting.IsShowMysteryCutin = isShown;
    }

    [Callable]
    public void OnChangeHandednessSetting(int selectionIndex)
    {
        var chosen = (BattleUIPlacementType)selectionIndex;
        if (chosen != BattleMenuSetting.Handedness) BattleMenuSetting.Handedness = chosen;
    }

    [Callable]
    public void OnChangeGraphicDisplaySetting(int selectionIndex)
    {
        var chosen = (SettingConst.GraphicSetting)selectionIndex;
        if (chosen != BattleMenuSetting.GraphicSetting) BattleMenuSetting.GraphicSetting = chosen;
    }

    private void MoveCamera(int by)
    {
        var step = GetCameraPositionStep(BattleMenuSetting.CameraZoom) + by;
        if (step is < SettingConst.CAMERA_POSITION_MIN_COUNT or > SettingConst.CAMERA_POSITION_MAX_COUNT) return;
        BattleMenuSetting.CameraZoom = CameraPositionList[step - 1];
        ShowCamera();
        OnyrSound.Instance.PlaySE(SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.COUNTER_VALUE_CHANGE));
    }

    private void ShowCamera()
    {
        var step = GetCameraPositionStep(BattleMenuSetting.CameraZoom);
        CameraPositionExperienceList.ShowLevel(step);
        CameraPositionPlusButton.SetPressable(step < SettingConst.CAMERA_POSITION_MAX_COUNT);
        CameraPositionMinusButton.SetPressable(step > SettingConst.CAMERA_POSITION_MIN_COUNT);
    }
}
