namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>Where the raid menu opens.</summary>
public sealed class BigBattleMenuTopScreenParameter : ScreenParameterBase
{
    /// <summary>0 stands for the area that was chosen last.</summary>
    public int areaId { get; set; }

    /// <summary>Nobody sets or reads it at present.</summary>
    public int stageId { get; set; }

    public BigBattleMenuConst.ScreenState screenInitState { get; set; }

    /// <summary>An area that opens at once may begin with its first story.</summary>
    public bool isPlayStory { get; set; } = true;
    public bool isPlayActivateAnimation { get; set; } = true;

    /// <summary>Leads into the menu from anywhere.</summary>
    public static BigBattleMenuTopScreenParameter Enter(int areaId = 0) =>
        new() { areaId = areaId, isEnableFade = true, isEnableTips = false };

    /// <summary>Leads back from a screen behind the menu.</summary>
    public static BigBattleMenuTopScreenParameter Back(BigBattleMenuConst.ScreenState state) =>
        new() { screenInitState = state, isEnableFade = true, isEnableTips = false, isPlayStory = false, isPlayActivateAnimation = false };

    /// <summary>Leads to the stages of an area without its first story. The menu comes with its scene, which does the fading.</summary>
    public static BigBattleMenuTopScreenParameter Stages(int areaId) =>
        new() { areaId = areaId, screenInitState = BigBattleMenuConst.ScreenState.STAGE_SELECT, isPlayStory = false };

    /// <summary>Leads from a training back to all trainings; none for another stage.</summary>
    public static BigBattleMenuTopScreenParameter? AfterTraining(int stageId)
    {
        var areaId = MasterData.BigBattleStage.GetSpecifiedMaster(stageId)?.big_battle_area_id ?? 0;
        return MasterData.BigBattleArea.GetSpecifiedMaster(areaId)?.type == (int)BigBattleMenuConst.AreaType.TRAINING
            ? Stages(areaId) : null;
    }
}
