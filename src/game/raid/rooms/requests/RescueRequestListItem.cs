using ONYR.UI.Scenes.Myroom.BigBattleMenu;
using ONYR.UI.Scenes.Myroom.Unit;
using static ONYR.Config.ImageResourceSetting.BigBattle;

namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>One call for help: who has sent it, when, and for which stage.</summary>
public sealed class RescueRequestListItem : ComponentBase
{
    private Action? join;
    private int stageId;

    [Authored] private UnitIcon UnitIcon { get; set; } = null!;
    [Authored] private int UnitIconSize { get; set; }
    [Authored] private int UnitIconDepth { get; set; }
    [Authored] private TextureLoader StageBannerTextureLoader { get; set; } = null!;
    [Authored] private Label GroupNameLabel { get; set; } = null!;
    [Authored] private Label SendTimeLabel { get; set; } = null!;
    [Authored] private Label DifficultyLabel { get; set; } = null!;

    public void Setup(BigBattleRequestData request, Action<BigBattleRequestData> onClickJoinRoom)
    {
        (join, stageId) = (() => onClickJoinRoom(request), request.big_battle_stage_id);
        GroupNameLabel.Text = request.chat_room?.name is { Length: > 0 } group ? group : request.name;
        SendTimeLabel.Text = DateTime.TryParse(request.chat_room?.send_time, out var time)
            ? time.ToString(RescueRequestConst.TIME_TEXT_FORMAT, System.Globalization.CultureInfo.InvariantCulture) : "";
        UnitIcon.Setup(MasterData.Unit.GetValueOrDefault(request.unit_data?.unit_id ?? 0), UnitIconSize, UnitIconDepth);
        if (!MasterData.BigBattleStage.TryGetValue(request.big_battle_stage_id, out var stage)) return;
        DifficultyLabel.Text = string.Format(RescueRequestConst.STAGE_NAME_FORMAT, stage.name);
        StageBannerTextureLoader.Show(BigBattleAreaSelect.BannerTextureNameFromAreaId(stage.big_battle_area_id));
    }

    [Callable] public void OnClickJoinButton() => join?.Invoke();

    [Callable]
    public void OnClickDetailButton() =>
        NavigationHelper.GoToWindow<BigBattleStageInfoPopupWindow>(new BigBattleStageInfoPopupWindowParameter { stageId = stageId });
}
