/*
 * Serves both steps of leaving a group with one window, told apart by isConfirmWindow. While it
 * asks, OK starts Exit, which calls the server, clears the local data and opens the same window
 * type again to tell the result. There OK goes back with the parameter, and OnWindowInactive runs
 * the caller's callback when it gets such a parameter. UserData.SelectChatRoomData has to hold the
 * room before the window asks.
 */
namespace ONYR.UI.Scenes.Myroom.Chat;

public sealed class ChatSecessionWindowParameter : WindowParameterBase
{
    public string groupName { get; set; } = "";
    public string informationText { get; set; } = "";
    /// <summary>Runs when the player has read that the group is left.</summary>
    public Action? OnClickOkButton { get; set; }
    /// <summary>The window asks; otherwise it tells that the group has been left.</summary>
    public bool isConfirmWindow { get; set; } = true;
}

/// <summary>Asks whether the player wants to leave the chosen group, leaves it, and then says so.</summary>
public sealed class ChatSecessionWindow : WindowBase
{
    private ChatSecessionWindowParameter? windowParam;

    [Authored] private Label GroupNameLabel { get; set; } = null!;
    [Authored] private Label InformationLabel { get; set; } = null!;
    [Authored] private SceneObject CancelButton { get; set; } = null!;
    [Authored] private Grid Buttons { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // A missing parameter, or one of another type, leaves the field null: the texts are empty,
        // the cancel button is hidden and OK just goes back.
        windowParam = parameter as ChatSecessionWindowParameter;
        (GroupNameLabel.PlainText, InformationLabel.Text) = (windowParam?.groupName ?? "", windowParam?.informationText ?? "");
        CancelButton.SetActive(windowParam is { isConfirmWindow: true });
        Buttons.LayOutSoon();
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        // Goes by the parameter passed in, not by the field. One that is null or still asks does
        // not run the callback.
        if (parameter is ChatSecessionWindowParameter { isConfirmWindow: false } told) told.OnClickOkButton?.Invoke();
        return null;
    }

    protected override bool OnBackKey()
    {
        // The back key does what the visible button would: cancel while asking, OK while telling.
        if (CancelButton.ActiveSelf) OnClickCancelButton();
        else OnClickOkButton();
        return false;
    }

    [Callable] public void OnClickCancelButton() => GoBack();

    [Callable]
    public void OnClickOkButton()
    {
        // Exit ends by changing the window, so it runs on CommonUI and not on this window. Without
        // a chosen room OK only goes back.
        if (windowParam is { isConfirmWindow: true } && UserData.SelectChatRoomData is { } room)
            CommonUI.Instance.StartRoutine(Exit(windowParam, room.chat_room_id));
        else GoBack(windowParam);
    }

    private static IEnumerator Exit(ChatSecessionWindowParameter asked, int roomId)
    {
        using var block = CommonUI.BlockInput();
        var call = ChatApiClient.ExitGroupChatRoom(new() { group_chat_room_id = roomId });
        yield return call;
        // A failed call ends here, before any local data is touched and without a change of
        // window.
        if (!call.Succeeded) yield break;
        UserData.ChatRoomDataList.RemoveAll(room => room.chat_room_id == roomId);
        UserData.SelectChatRoomData = null;
        ChatLocalMessageManager.DeleteLocalMessage(roomId, ChatRoomType.GROUP);
        // Name and callback are carried over, as the second step gets them from its parameter
        // alone.
        yield return NavigationHelper.ChangeWindowAsync<ChatSecessionWindow>(null, new ChatSecessionWindowParameter
        {
            groupName = asked.groupName,
            informationText = ChatConst.SECESSION_GROUP_RESULT_TEXT,
            OnClickOkButton = asked.OnClickOkButton,
            isConfirmWindow = false,
            disableBackKey = false,
        });
    }
}
