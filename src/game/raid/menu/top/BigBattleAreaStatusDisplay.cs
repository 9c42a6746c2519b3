using Names = ONYR.Config.ImageResourceSetting.BigBattle.BigBattleAreaSelect;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>An area's picture and title, with the name of the chosen stage.</summary>
public sealed class BigBattleAreaStatusDisplay : ComponentBase
{
    private bool isLoadDue;
    private Routine? loading;

    [Authored] private TextureLoader ExplainTexture { get; set; } = null!;
    [Authored] private TextureLoader StageTextTexture { get; set; } = null!;
    [Authored] private Label StageNameLabel { get; set; } = null!;

    /// <summary>The area whose picture it shows.</summary>
    public int AreaId { get; private set; }

    /// <summary>A load that was held back or cut off begins when the banner is shown, as all do at present.</summary>
    public bool IsEnableLoadRetry { get; set; } = true;

    public void Setup(int stageId, bool isRandom)
    {
        var stage = isRandom ? null : MasterData.BigBattleStage[stageId];
        StageNameLabel.Text = stage is { name.Length: > 0 } ? $"～{stage.name}～" : "";
        LoadTexture(stage?.big_battle_area_id ?? BigBattleMenuConst.RANDOM_MATCH_ID);
    }

    public void LoadTexture(int areaId)
    {
        if (areaId == AreaId) return;
        (AreaId, isLoadDue) = (areaId, true);
        loading?.Stop();
        if (SceneObject.ActiveInHierarchy) loading = StartRoutine(SetupAsync(areaId));
    }

    public Task SetupAsync(int areaId) => new Task(ExplainTexture.LoadAsync(Names.StageTextureName(areaId)))
        .ContinueWith(() => StageTextTexture.LoadAsync(Names.StageTextTextureName(areaId), _ => isLoadDue = false));

    public void Release()
    {
        (AreaId, isLoadDue) = (0, false);
        loading?.Stop();
        ExplainTexture.Release();
        StageTextTexture.Release();
    }

    protected override void OnEnabled()
    {
        if (isLoadDue && IsEnableLoadRetry) loading = StartRoutine(SetupAsync(AreaId));
    }

    protected override void Destroyed() => Release();
}
