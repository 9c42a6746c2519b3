namespace ONYR.UI.Scenes.Matching;

public sealed class BigBattleRoomCountDownWindowParameter : WindowParameterBase
{
    /// <summary>Told true when the count has run out, false when the window has closed before.</summary>
    public Action<bool>? onCountDownEnd { get; set; }
}

/// <summary>Gives a player who has done nothing for long ten seconds to stay in the room.</summary>
public sealed class BigBattleRoomCountDownWindow : RoomWindow
{
    /// <summary>Seconds from one number to the next.</summary>
    public const float SETUP_WAIT_TIME = 1;

    private Action<bool>? onCountDownEnd;
    private bool isRoomExit;

    [Authored] private Label CountLabel { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        (onCountDownEnd, isRoomExit) = ((parameter as BigBattleRoomCountDownWindowParameter)?.onCountDownEnd, false);
        StartRoutine(CountDown);
        return null;
    }

    private IEnumerator CountDown()
    {
        for (var left = (int)BigBattleRoomConst.COUNT_DOWN_SECONDS; left >= 0; left--)
        {
            CountLabel.Text = $"{left}";
            yield return Wait.Seconds(SETUP_WAIT_TIME);
        }
        isRoomExit = true;
        GoBack();
    }

    [Callable] public void OnClickContinueButton() => OnClickCloseButton();

    public override void OnClickCloseButton()
    {
        StopRoutine(CountDown);
        GoBack();
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        StopRoutine(CountDown);
        onCountDownEnd?.Invoke(isRoomExit);
        return null;
    }
}
