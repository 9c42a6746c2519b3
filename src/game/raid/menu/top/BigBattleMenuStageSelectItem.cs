/*
 * Fills one stage banner from master data and, where it exists, the player's own record. The Setup
 * that takes a master row clears the marks and writes name, goal and picture; the Setup that takes
 * a player's record calls it first and then lays status, grade and requirement over the result.
 * SetupAlone picks between the two, and SetupRandomMatch fills the banner without a stage. Taps
 * hand the banner to OnClickAction or open the stage's information from StageId and screenParam.
 */
using static ONYR.Data.Const.BigBattleMenuConst;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>One stage as a banner, in the list of stages or alone above a deck.</summary>
public sealed class BigBattleMenuStageSelectItem : ComponentBase
{
    public const string NOT_CONTINUE_TEXT = "コンティニュー不可";

    private const string TrainingText = "合戦条件：指定セット編成限定", AnyStageText = "どの合戦でも、仲間を待つルームへ";

    [Authored] private Label StageNameLabel { get; set; } = null!;
    [Authored] private Label StageRequirementLabel { get; set; } = null!;

    /// <summary>The stage's goal, and the level that it is made for.</summary>
    [Authored] private Label StageExplanationLabel { get; set; } = null!;
    [Authored] private TextureLoader EnemyTexture { get; set; } = null!;
    [Authored] private Animator NewIconAnimator { get; set; } = null!;
    [Authored] public SceneObject ClearIcon { get; private set; } = null!;
    [Authored] private Button BannerButton { get; set; } = null!;
    [Authored] private Button DetailButton { get; set; } = null!;
    [Authored] private SceneObject LockIcon { get; set; } = null!;
    [Authored] private Label ReleaseRankLabel { get; set; } = null!;
    [Authored] private Sprite EvaluationSprite { get; set; } = null!;

    public int StageId { get; private set; }
    public SceneObject NewIcon => NewIconAnimator.SceneObject;
    public Action<BigBattleMenuStageSelectItem>? OnClickAction { get; set; }

    /// <summary>The parameter with which the stage's information comes back to the screen that shows this banner.</summary>
    public ScreenParameterBase? screenParam { get; set; }

    public void Setup(GetBigBattleStageListResponseData.UserBigBattleStageData? stageData, int areaType)
    {
        // Without a record the banner keeps what it showed before.
        if (stageData is null) return;
        var (stage, status) = (MasterData.BigBattleStage[stageData.big_battle_stage_id], (Status)stageData.stage_status);
        // This has to come first: it hides the marks and empties the requirement line, so later it
        // would wipe out what follows.
        Setup(stage, isRandomMatch: false);
        NewIcon.SetActive(status == Status.NEW);
        ClearIcon.SetActive(status == Status.CLEARED);
        LockIcon.SetActive(status == Status.LOCKED);
        BannerButton.SetEnableEx(status != Status.LOCKED);
        DetailButton.SetEnableEx(status != Status.LOCKED);
        ReleaseRankLabel.Text = ReleaseRankText(stage.open_condition_id) ?? "";
        EvaluationSprite.SceneObject.SetActive(stageData.max_grade != 0);
        if (stageData.max_grade != 0)
            EvaluationSprite.SetSpriteName(ImageResourceSetting.BigBattle.BigBattleAreaSelect.StageGradeIconName(stageData.max_grade));
        // Training comes before the continue rule: a training stage with limit 0 shows
        // TrainingText, another stage with limit 0 shows NOT_CONTINUE_TEXT, and one with limit 3
        // shows nothing here, which leaves its goal visible.
        StageRequirementLabel.Text = areaType == (int)AreaType.TRAINING ? TrainingText
            : stage.limit_continue_number == 0 ? NOT_CONTINUE_TEXT : "";
        // Both lines stand in the same place.
        if (StageRequirementLabel.Text.Length > 0) StageExplanationLabel.Text = "";
    }

    /// <summary>Nobody asks for a random match here at present: <see cref="SetupRandomMatch"/> names no stage at all.</summary>
    public void Setup(MasterBigBattleStageData stageMaster, bool isRandomMatch)
    {
        HideMarks();
        StageId = stageMaster.big_battle_stage_id;
        StageNameLabel.Text = isRandomMatch ? "" : stageMaster.name;
        // A level of 0 adds nothing; a level of 40 adds 推奨 武将・武器Lv.40 after the goal.
        var level = stageMaster.recommended_unit_level > 0 ? $"　推奨 武将・武器Lv.{stageMaster.recommended_unit_level}" : "";
        StageExplanationLabel.Text = isRandomMatch ? "" : stageMaster.goal + level;
        // The type is looked up from the stage's own area, so the button shows only for stages of
        // NORMAL areas.
        DetailButton.SceneObject.SetActive(
            !isRandomMatch && MasterData.BigBattleArea[stageMaster.big_battle_area_id].type == (int)AreaType.NORMAL);
        EnemyTexture.Show(ImageResourceSetting.Unit.GetUnitThumbTextureName(stageMaster.enemy_id));
    }

    /// <summary>Shows a stage outside the list, with the player's marks when the server has told of them.</summary>
    public void SetupAlone(int stageId)
    {
        var stage = MasterData.BigBattleStage[stageId];
        // No list for the area and no row for the stage both give null; then the banner shows the
        // stage without marks.
        var known = UserData.BigBattleStageDict.GetValueOrDefault(stage.big_battle_area_id)?.FirstOrDefault(
            row => row.big_battle_stage_id == stageId);
        if (known is null) Setup(stage, isRandomMatch: false);
        else Setup(known, (int)AreaType.NORMAL);
    }

    public void SetupRandomMatch()
    {
        HideMarks();
        // The detail button would open the stage in StageId, which is not set here.
        DetailButton.SceneObject.SetActive(false);
        (StageNameLabel.Text, StageExplanationLabel.Text) = ("", AnyStageText);
        WantedPicture.Release(EnemyTexture);
    }

    [Callable] public void OnClickBannerButton() => OnClickAction?.Invoke(this);

    /// <summary>
    /// StageId and screenParam are read at the tap, so a reused banner opens the stage it shows
    /// now.
    /// </summary>
    [Callable]
    public void OnClickDetailButton() => NavigationHelper.GoToScreen<BigBattleStageInfoScreen>(new BigBattleStageInfoScreenParameter
    {
        stageId = StageId,
        loadSettingName = MyroomConst.MYROOM_LOAD_SETTING_NAME,
        backScreenParam = screenParam,
        isEnableFade = true,
        isEnableTips = false,
    });

    private void HideMarks()
    {
        // Banners are reused, so the marks of the stage shown before must go before a new one is
        // filled in.
        foreach (var mark in (SceneObject[])[NewIcon, ClearIcon, LockIcon, EvaluationSprite.SceneObject]) mark.SetActive(false);
        StageRequirementLabel.Text = "";
    }
}
