/*
 * Shows that a search is running and lets the player call it off. The opener passes a callback for
 * cancelling and gets back, in the same parameter object, an action that hides the button. The
 * button and the back key end in the same method, which runs the callback and then closes the
 * window.
 */
namespace ONYR.UI.Scenes.BigBattleRoom;

public sealed class SearchRoomInformationWindowParameter : WindowParameterBase
{
    public SearchRoomInformationWindow.InformationType informationType { get; set; }
    public Action? OnPressCancelButtonAction { get; set; }

    /// <summary>Filled in by the window: hides its button. The back key still cancels.</summary>
    public Action? CancelButtonInactive { get; set; }
}

/// <summary>Stands while random matching looks for a room.</summary>
public sealed class SearchRoomInformationWindow : WindowBase
{
    public enum InformationType { NONE = 0, SEARCHING = 1 }

    public const string SEARCHING_TOP_TEXT = "参戦できるルームを探しています...";

    private Action? onCancel;

    [Authored] private Label UiTopInformationLabel { get; set; } = null!;
    [Authored] private SceneObject CancelButton { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // An earlier search may have hidden the button through CancelButtonInactive, so each
        // opening shows it again.
        CancelButton.SetActive(true);
        if (parameter is not SearchRoomInformationWindowParameter search) return null;
        UiTopInformationLabel.Text = search.informationType == InformationType.SEARCHING ? SEARCHING_TOP_TEXT : "";
        (onCancel, search.CancelButtonInactive) = (search.OnPressCancelButtonAction, () => CancelButton.SetActive(false));
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    protected override bool OnBackKey()
    {
        OnPressCancelButton();
        return false;
    }

    [Callable]
    public void OnPressCancelButton()
    {
        // The opener hears of it before the window goes back.
        onCancel?.Invoke();
        GoBack();
    }
}
