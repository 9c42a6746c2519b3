namespace ONYR.UI.Scenes.Matching;

public sealed class BigBattleRoomDeckChangeWindowParameter : WindowParameter
{
    /// <summary>Gets the deck's number before and after; the window closes when the task has ended.</summary>
    public Func<int, int, Task>? onClosed { get; set; }

    /// <summary>Filled in by the window: closes it.</summary>
    public Action? OnAutoMatchingEnable { get; set; }
}

/// <summary>Lets a member leaf through its decks and choose one. The others see meanwhile that it is choosing.</summary>
public sealed class BigBattleRoomDeckChangeWindow : RoomWindow
{
    private BigBattleRoomDeckChangeWindowParameter? windowParam;
    private int prevDeckNumber;

    [Authored] private BigBattleRoomDeckChangeWindowController DeckSelectView { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        PlayerPropertiesData.SetDeckChangingStatus(true);
        (prevDeckNumber, windowParam) = (UserData.CurrentDeckNumber, parameter as BigBattleRoomDeckChangeWindowParameter);
        windowParam?.OnAutoMatchingEnable = OnClickCloseButton;
        return DeckSelectView.Setup(prevDeckNumber);
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        windowParam?.OnAutoMatchingEnable = null;
        windowParam = null;
        DeckSelectView.Relase();
        PlayerPropertiesData.SetDeckChangingStatus(false);
        return null;
    }

    [Callable]
    public void OnClickDecideButton()
    {
        UserData.CurrentDeckNumber = DeckSelectView.CurrentDeckNumber;
        OnClickCloseButton();
    }

    public override void OnClickCloseButton() => BigBattleRoomUI.Instance.StartRoutine(Close());

    private IEnumerator Close()
    {
        using (CommonUI.BlockInput()) yield return windowParam?.onClosed?.Invoke(prevDeckNumber, UserData.CurrentDeckNumber);
        DeckSelectView.DisableNotCenterObject();
        GoBack();
    }
}
