using ONYR.UI.Utility.Battle.Indicator;

namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Shows the way on once a field's mission is done: over the exit, or at the edge of the screen while that can't be seen.
/// </summary>
public sealed class ExitIndicatorController : IndicatorController
{
    private readonly List<ReachableTransitionData> exits = [];
    private int routedField = -1;

    [Authored] private ViewportRangeDefine Range { get; set; } = ViewportRangeDefine.BetweenPanels;

    private static bool IsFieldDone =>
        Hud.Status == BigBattleManager.BigBattleStatus.BATTLE && MissionManager.Validation() && MissionManager.Instance.IsCurrWaveDone;

    protected override void AfterFrame()
    {
        if (!IsFieldDone || Hud.User is not BattlePlayerController user || Exit() is not SceneObject exit)
        {
            Root.SetActive(false);
            return;
        }
        Setup(user.SceneObject, exit, HudView.Instance.MainCamera, HudView.Instance.UiCamera, Range, Range);
        var seen = See(exit);
        if (!seen.IsWithin(Range)) UpdateTransform();
        else
        {
            SetIndicatorTransform(seen.Viewport, seen.Viewport - See(user.SceneObject).Viewport, new(DirectorOffset), Root.ActiveSelf);
            Root.SetActive(true);
        }
    }

    /// <summary>None on the last field.</summary>
    private SceneObject? Exit()
    {
        var stage = StageManager.Instance;
        if (routedField != Hud.CurrentField)
            stage.CalcTransitionsToSpecifiedBattleField(stage.GetValidityBattleFieldIdList()[^1], routedField = Hud.CurrentField, exits);
        return exits.Count > 0 ? exits[0].transitionData.ColliderObject : null;
    }
}
