/*
 * Runs the invitation window's tabs, each of which pairs a check box with a list. SetupAsync must
 * finish first: it loads the lists, connects their callback and opens the first tab. From then on
 * the buttons act on the active list alone, and sending posts its ticked rooms, marks them as
 * invited and informs the window's opener.
 */
namespace ONYR.UI.Scenes.Matching.Logic;

/// <summary>The tabs of the invitation window, and the sending of what is ticked on the one in view.</summary>
public sealed class BigBattleRoomInvitationWindowController : ComponentBase
{
    public sealed class InvitationListDisplayInfo
    {
        [Authored] public CheckBox Tab { get; set; } = null!;
        [Authored] public InvitationListDisplayBase ListDisplay { get; set; } = null!;
    }

    public const string INVITED_TEXT_FORMT = "\n選択した{0}に招待を送りました。";

    private BigBattleRoomInvitationWindowParameter windowParameter = new();
    /// <summary>
    /// Null until SetupAsync opens the first tab, and every button handler relies on it.
    /// </summary>
    private InvitationListDisplayBase active = null!;

    [Authored] private InvitationListDisplayInfo[] DisplayInfoArray { get; set; } = [];
    [Authored] private Button ClearButton { get; set; } = null!;
    [Authored] private Button InvitationButton { get; set; } = null!;

    public IEnumerator SetupAsync(BigBattleRoomInvitationWindowParameter parameter)
    {
        windowParameter = parameter;
        yield return WhenAll(DisplayInfoArray.Select(info => new Task(info.ListDisplay.SetupAsync(parameter.invitationRoomIDArray))));
        // Connected only after all lists are set up, because the handler reads the active list,
        // which a first setup doesn't have yet.
        foreach (var info in DisplayInfoArray) info.ListDisplay.OnUpdateWindowState = OnUpdateWindowState;
        ActivateTab(0);
    }

    [Callable]
    public void OnClickTab(int index) => ActivateTab(index);

    public void ActivateTab(int index)
    {
        // The index is the place in DisplayInfoArray; one outside it throws.
        active = DisplayInfoArray[index].ListDisplay;
        foreach (var info in DisplayInfoArray)
        {
            info.Tab.SetSilently(info.ListDisplay == active);
            info.ListDisplay.IsActive = info.ListDisplay == active;
        }
        active.Show();
    }

    public void OnUpdateWindowState()
    {
        // Clearing needs only a room in the list, while inviting needs at least one tick.
        ClearButton.SetEnable(active.IsRoomExist);
        InvitationButton.SetEnable(active.Selected.Count > 0);
    }

    [Callable] public void OnClickClearButton() => active.Show();

    [Callable] public void OnClickInvitationButton() => StartRoutine(ExecuteInvitationAsync());

    private IEnumerator ExecuteInvitationAsync()
    {
        // Copied into an array before the call, so the request and the opener's callback get the
        // same rooms even if the ticks change.
        RequestChatRoomRequestData.UserRequestChatRoomData[] rooms =
            [.. active.Selected.Select(id => new RequestChatRoomRequestData.UserRequestChatRoomData { chat_room_id = id })];
        if (rooms is []) yield break;
        var call = BigBattleMenuApiClient.RequestChatRoom(new()
        {
            chat_room_list = rooms,
            big_battle_room_id = windowParameter.roomID,
            room_increment_count = RoomPropertiesData.GetRoomIncrementCount(),
        });
        // Input is blocked for the call alone and comes back even if it fails, before the closing
        // notice opens.
        using (CommonUI.BlockInput()) yield return call;
        // After a refusal nothing is marked and the opener isn't told, so the player can send
        // again.
        if (!call.Succeeded) yield break;
        active.MarkInvited();
        windowParameter.onInvitationChat?.Invoke(rooms);
        yield return Dialogs.TellAsync(string.Format(INVITED_TEXT_FORMT, active.InvitedTypeText));
    }

    public void Release()
    {
        foreach (var info in DisplayInfoArray) info.ListDisplay.Release();
    }
}
