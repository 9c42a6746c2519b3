/*
 * Lets the player pick a SortKind and hands it to the opener only on confirmation. OnWindowActive
 * stores the parameter, or a default one if it has another type, and Setup wires the buttons. Each
 * press only updates lastSelectKind and the buttons; OnClickChangeButton passes the kind to the
 * callback, while OnClickCloseButton leaves without calling it.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

public sealed class FriendSortWindowParameter : WindowParameterBase
{
    public Action<SortKind>? onChangeSortKind { get; set; }
    public SortKind selectSortKind { get; set; } = SortKind.LOGIN_TIME;
}

/// <summary>Where the player chooses the key for lists of players. Nothing counts until 変更. At present only a gallery shows it.</summary>
public sealed class FriendSortWindow : WindowBase
{
    private FriendSortWindowParameter windowParam = new();
    private SortKind lastSelectKind;

    [Authored] private List<SortKindButton> SortButtonList { get; set; } = [];

    public void Setup()
    {
        foreach (var button in SortButtonList) button.OnClickButton = OnClickSortButton;
        // Seeds lastSelectKind, so confirming without a press returns the kind the window opened
        // with.
        OnClickSortButton(windowParam.selectSortKind);
    }

    public void OnClickSortButton(SortKind sortKind)
    {
        lastSelectKind = sortKind;
        foreach (var button in SortButtonList) button.UpdateSortKind(sortKind);
    }

    [Callable]
    public void OnClickChangeButton()
    {
        windowParam.onChangeSortKind?.Invoke(lastSelectKind);
        GoBack();
    }

    [Callable] public void OnClickCloseButton() => GoBack();

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        windowParam = parameter as FriendSortWindowParameter ?? new();
        Setup();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;
}
