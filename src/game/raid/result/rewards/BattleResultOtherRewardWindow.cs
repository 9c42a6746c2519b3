/*
 * Carries one reward and its reason to a window. The controller fills the view and returns the
 * task for its picture, which the window passes on, and closing releases that picture.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

public enum BattleResultOtherRewardType { INVALID = 0, FIRST_CLEAR = 1, FIRST_MEETING = 2 }

public sealed class BattleResultOtherRewardWindowParameter(BattleResultOtherRewardType type, BigBattleResultRewardData reward)
    : WindowParameterBase
{
    public BattleResultOtherRewardType rewardType => type;
    public BigBattleResultRewardData rewardData => reward;
}

/// <summary>Shows one reward for a first clear or a first meeting.</summary>
public sealed class BattleResultOtherRewardWindow : WindowBase
{
    [Authored] private BattleResultOtherRewardWindowController WindowCtrl { get; set; } = null!;

    /// <summary>
    /// A null parameter or one of another type leaves the controller untouched and gives null
    /// instead of a task.
    /// </summary>
    protected override Task? OnWindowActive(WindowParameter? parameter) =>
        parameter is BattleResultOtherRewardWindowParameter asked ? WindowCtrl.Setup(asked.rewardType, asked.rewardData) : null;

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return null;
    }
}
