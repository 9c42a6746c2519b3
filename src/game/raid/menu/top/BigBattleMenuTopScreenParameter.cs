namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>Where the raid menu opens.</summary>
public sealed class BigBattleMenuTopScreenParameter : ScreenParameterBase
{
    /// <summary>0 stands for the area that was chosen last.</summary>
    public int areaId { get; set; }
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
}
