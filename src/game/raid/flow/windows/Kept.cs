namespace ONYR.UI.Scenes.BigBattle;

public partial class BigBattleTutorialGuidePopUpWindow
{
    /// <summary>The window has no pages that a stage could fill.</summary>
    public void SetUpBattleEvent() { }
}
