/*
 * Lists the friends' rooms as a page of the room selection, whose base class loads Rooms and is
 * steered by the overrides for type, limit and refresh. Show fills the list and the search button
 * in the header, and Hide undoes both. A changed friendship, reported by a row, leads to a fresh
 * load.
 */
using FriendStatus = ONYR.UI.Scenes.Myroom.OtherPlayerInformationWindow.FriendStatus;

namespace ONYR.UI.Scenes.Myroom.Chat;

public sealed class ChatFriendSelectWindowParameter : ChatRoomSelectWindowParameter
{
    /// <summary>The friends' rooms are fetched even when they are cached.</summary>
    public bool isUpdateFriendList { get; set; }
    public int maxFriendNumber { get; set; }
    public bool isShowSearchButton { get; set; }
}

/// <summary>The rooms that the player shares with each friend, and the way to more friends.</summary>
public sealed class ChatFriendSelectWindow : ChatRoomSelectWindow<ChatFriendSelectWindowParameter>
{
    [Authored] private ChatFriendSelectScrollView ScrollView { get; set; } = null!;

    protected override ChatRoomType RoomType => ChatRoomType.FRIEND;
    protected override int MostRooms => WindowParam.maxFriendNumber;
    protected override bool IsUpdateList => WindowParam.isUpdateFriendList;

    protected override void Show()
    {
        Header.FriendSearchButton.Clicked.Set(OnClickFriendSearchButton);
        Header.FriendSearchButton.SceneObject.SetActive(WindowParam.isShowSearchButton);
        ScrollView.Setup(Rooms, OnSelectRoom, OnUpdateFriendStatus);
    }

    protected override void Hide()
    {
        ScrollView.Release();
        // The button belongs to the header and not to this page, so it has to be hidden when the
        // page goes.
        Header.FriendSearchButton.SceneObject.SetActive(false);
    }

    /// <summary>
    /// Closes the selection and the chat before it changes the screen. If the friend search is
    /// already showing, closing them is enough.
    /// </summary>
    public void OnClickFriendSearchButton()
    {
        WindowParam.CloseSelectWindow?.Invoke();
        WindowParam.chatNewWindowController!.OnCloseButton();
        if (NavigationHelper.CompareScreen<FriendSearchScreen>()) return;
        MyroomUI.Footer.SetActiveButton(Footer.ButtonType.NONE);
        var parameter = ScreenParameterBase.FadeOnlyParam;
        (parameter.isPushHistory, parameter.loadSettingName) = (true, MyroomConst.MYROOM_LOAD_SETTING_NAME);
        NavigationHelper.GoToScreen<FriendSearchScreen>(parameter);
    }

    public void ReloadFriendList()
    {
        Header.RunTask(Steps());

        IEnumerator Steps()
        {
            // Held until Load has ended, because the using lasts as long as the coroutine; the
            // player can't touch the list while it is replaced.
            using var block = CommonUI.BlockInput();
            yield return Load(isUpdate: true);
        }
    }

    private void OnUpdateFriendStatus(bool isChatBlockChanged, bool isFriendStatusChanged, FriendStatus friendStatus, int userId)
    {
        // A change that concerns only the chat block doesn't alter who is in this list.
        if (!isFriendStatusChanged) return;
        ChatProfiles.ForgetFriends();
        ReloadFriendList();
    }
}
