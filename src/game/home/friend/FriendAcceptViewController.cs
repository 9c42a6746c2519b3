/*
 * Fetches the received requests and lets the player accept one, reject one or reject them
 * together. Each action first puts the affected ids into selectUserIdList, then sends the call and
 * shows the outcome in a dialog. When that dialog closes after a success, the noted ids are
 * removed from FriendList and the rest is drawn again without a new fetch. If an accept is
 * answered with a known status other than OK, the list is fetched anew instead.
 */
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>The tab of the requests that the player has received.</summary>
public sealed class FriendAcceptViewController : FriendListViewControllerBase
{
    private List<int> selectUserIdList = [];

    [Authored] private Button RejectAllButton { get; set; } = null!;

    public override Task UpdatePanel() => new(FriendApiClient.GetReceivedFriendRequestList(answer => Show(answer.user_list)));

    public override void UpdateListView(FriendData[]? users)
    {
        RejectAllButton.SetEnableEx(users is { Length: > 0 });
        UpdateViewBackStatus(true);
        base.UpdateListView(users);
    }

    public override void SelectItemButton(UserDataDisplayButtonType buttonType, FriendData friendData)
    {
        // Starts afresh, so that ids noted for an earlier action aren't removed along with this
        // one.
        selectUserIdList = [];
        AddUser(friendData);
        if (buttonType == UserDataDisplayButtonType.REJECT) RejectFriend(selectUserIdList);
        else if (buttonType == UserDataDisplayButtonType.ACCEPT) AcceptFriend(friendData);
    }

    public void AddUser(FriendData friendData) => selectUserIdList.Add(friendData.user_id);
    public List<int> GetUserAllList() => selectUserIdList = [.. FriendList.Select(user => user.user_id)];

    /// <summary>
    /// Sends the id of its argument, but the handler that follows reads selectUserIdList, so the
    /// caller must have noted the same id there. A status without a text opens no dialog, so no
    /// handler runs and the row stays.
    /// </summary>
    public void AcceptFriend(FriendData friendData) =>
        Send(FriendApiClient.AcceptFriendRequest(new() { accept_user_id = friendData.user_id }), answer =>
        {
            var status = (AcceptFriendRequestApiResponseStatus)answer.result_status;
            Tell(FriendConst.TextOf(status),
                status == AcceptFriendRequestApiResponseStatus.OK ? OnSelectConfirmAcceptComplete : OnSelectConfirmError);
        });

    public void RejectFriend(List<int> userIdList) =>
        Send(FriendApiClient.RejectFriendRequest(new() { reject_user_id_list = [.. userIdList] }),
            _ => Tell(FriendConst.REJECTED, OnSelectConfirmRejectComplete));

    [Callable]
    public void OnClickRejectAllButton() =>
        OpenConfirmDialog(DialogType.YES_NO, FriendConst.REJECT_ALL_TITLE, FriendConst.REJECT_ALL_QUESTION, OnSelectConfirmRejectAll);

    public void OnSelectConfirmRejectAll(Result result)
    {
        // TWO is the yes button. No and the back key both arrive as ONE and send nothing.
        if (result == Result.TWO) RejectFriend(GetUserAllList());
    }

    public void OnSelectConfirmAcceptComplete(Result result)
    {
        // Has to come before the removal, since FindUser searches FriendList.
        if (FindUser(selectUserIdList.FirstOrDefault()) is { } friend) OnApiResult?.Invoke(UserDataDisplayButtonType.ACCEPT, friend);
        RemoveUserAndUpdateListView();
    }

    public void OnSelectConfirmRejectComplete(Result result) => RemoveUserAndUpdateListView();
    public void OnSelectConfirmError(Result result) => StartRoutine(UpdatePanel());

    public void RemoveUserAndUpdateListView()
    {
        FriendList.RemoveAll(user => selectUserIdList.Contains(user.user_id));
        UpdateListView([.. FriendList]);
    }
}
