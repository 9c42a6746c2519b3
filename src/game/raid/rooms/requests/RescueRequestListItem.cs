/*
 * A row for one call for help, filled from a request and the master tables. Setup writes the
 * labels, the icon and the stage's pictures, and keeps the join action and the stage id for the
 * two button handlers, which run later. Setup may run again on the same row with another request,
 * so nothing here may rely on the first one.
 */
using static ONYR.Config.ImageResourceSetting.BigBattle;

namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>One call for help: who has sent it, when, and for which stage.</summary>
public sealed class RescueRequestListItem : ComponentBase
{
    private Action? join;
    private int stageId;
    private UnitIconExtension? unitIcon;

    /// <summary>Where the icon of the caller's unit is made. Held, it tells about the unit.</summary>
    [Authored] private SceneObject UnitIconRoot { get; set; } = null!;
    [Authored] private int UnitIconSize { get; set; }
    [Authored] private int UnitIconDepth { get; set; }
    [Authored] private TextureLoader StageBannerTextureLoader { get; set; } = null!;
    [Authored] private TextureLoader StageNameTextureLoader { get; set; } = null!;
    [Authored] private Label GroupNameLabel { get; set; } = null!;
    [Authored] private Label SendTimeLabel { get; set; } = null!;
    [Authored] private Label DifficultyLabel { get; set; } = null!;

    public void Setup(BigBattleRequestData request, Action<BigBattleRequestData> onClickJoinRoom)
    {
        (join, stageId) = (() => onClickJoinRoom(request), request.big_battle_stage_id);
        // A missing chat room, or one whose name is empty, falls back to the name in the request
        // itself.
        GroupNameLabel.PlainText = request.chat_room?.name is { Length: > 0 } group ? group : request.name;
        SendTimeLabel.Text = DateTimeHelper.TryParse(request.chat_room?.send_time)?.ToString(RescueRequestConst.TIME_TEXT_FORMAT) ?? "";
        ShowUnit(request.unit_data?.unit_id ?? 0);
        if (!MasterData.BigBattleStage.TryGetValue(request.big_battle_stage_id, out var stage)) return;
        DifficultyLabel.Text = string.Format(RescueRequestConst.STAGE_NAME_FORMAT, stage.name);
        StageBannerTextureLoader.Show(BigBattleAreaSelect.StageTextureName(stage.big_battle_area_id));
        StageNameTextureLoader.Show(BigBattleAreaSelect.StageTextTextureName(stage.big_battle_area_id));
    }

    private void ShowUnit(int unitId)
    {
        // An id that the tables don't hold hides the icon, and the return below then keeps the
        // lookup at the end from a missing key. Setup passes 0 for a request without unit data.
        UnitIconRoot.SetActive(MasterData.Unit.ContainsKey(unitId));
        if (!UnitIconRoot.ActiveSelf) return;
        // Made on first need only; later requests set the same icon up anew.
        if (!unitIcon.Exists()) unitIcon = ObjectFactory.Icon.CreateUnitIconExtension(UnitIconRoot)!;
        (unitIcon.IsHoldPress, unitIcon.DetailWindowOption) = (true, UnitDetailWindowOption.CreateNotAcquiredUnitPreset(null));
        unitIcon.Setup(MasterData.Unit[unitId], UnitIconSize, UnitIconDepth, 0, 0);
    }

    [Callable] public void OnClickJoinButton() => join?.Invoke();

    [Callable]
    public void OnClickDetailButton() =>
        NavigationHelper.GoToWindow<BigBattleStageInfoPopupWindow>(new BigBattleStageInfoPopupWindowParameter { stageId = stageId });
}
