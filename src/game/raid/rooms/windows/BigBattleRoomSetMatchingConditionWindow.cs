namespace ONYR.UI.Scenes.Matching;

public sealed class BigBattleRoomSetMatchingConditionWindowParameter : WindowParameterBase
{
    public int stageId { get; set; }

    /// <summary>The most that can be asked for of one role.</summary>
    public int matchingMemberAmount { get; set; }

    /// <summary>Gets the least level and the wanted swords, lances and bows; -1 for what was left open.</summary>
    public Func<int, int, int, int, Task>? onClosed { get; set; }
}

/// <summary>Asks the host whom random matching may send to its room.</summary>
public sealed class BigBattleRoomSetMatchingConditionWindow : RoomWindow
{
    private BigBattleRoomSetMatchingConditionWindowParameter windowParam = new();

    [Authored] private BigBattleRoomSetMatchingConditionWindowController WindowControl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        WindowControl.Setup(windowParam = parameter as BigBattleRoomSetMatchingConditionWindowParameter ?? new());
        return null;
    }

    [Callable]
    public void OnClickOpenButton()
    {
        var chosen = WindowControl;
        var opening =
            windowParam.onClosed?.Invoke(chosen.UnitLevel, chosen.SwordMemberNumber, chosen.LanceMemberNumber, chosen.BowMemberNumber);
        StartRoutine((opening ?? Task.Empty()).OnComplete(_ => GoBack()));
    }
}
