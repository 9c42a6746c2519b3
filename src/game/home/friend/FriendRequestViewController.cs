/*
 * Lists the sent requests and withdraws one as soon as its button is pressed, without a question.
 * The status of the answer picks the message and the step after it. When the message closes, the
 * row is removed and the rest is drawn without a fetch; if the other player had accepted, the new
 * friend is reported first.
 */
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>The tab of the requests that the player has sent.</summary>
public sealed class FriendRequestViewController : FriendListViewControllerBase
{
    private FriendData selectFriendData = null!;

    public override Task UpdatePanel() => new(FriendApiClient.GetSendFriendRequestList(answer => Show(answer.user_list)));

    public override void UpdateListView(FriendData[]? users)
    {
        UpdateViewBackStatus(true);
        base.UpdateListView(users);
    }

    /// <summary>
    /// Noted before the call, as the handlers that run after the dialog get only a Result and read
    /// the player from the field.
    /// </summary>
    public override void SelectItemButton(UserDataDisplayButtonType buttonType, FriendData friendData) =>
        RequestCancel(selectFriendData = friendData);

    public void RequestCancel(FriendData friendData) =>
        Send(FriendApiClient.CancelFriendRequest(new() { cancel_user_id = friendData.user_id }), answer =>
        {
            var status = (CancelFriendRequestApiResponseStatus)answer.result_status;
            // An unknown code falls to the last handler, but its text is null, so Tell opens no
            // dialog and the row stays.
            Tell(FriendConst.TextOf(status), status switch
            {
                CancelFriendRequestApiResponseStatus.OK => OnSelectConfirmCancelComplete,
                CancelFriendRequestApiResponseStatus.OPPONENT_ACCEPT => OnSelectConfirmErrorOpponentAccept,
                _ => OnSelectConfirmErrorOpponentReject,
            });
        });

    public void OnSelectConfirmCancelComplete(Result result) => RemoveUserAndUpdateListView();
    public void OnSelectConfirmErrorOpponentReject(Result result) => RemoveUserAndUpdateListView();

    /// <summary>The other has said yes meanwhile.</summary>
    public void OnSelectConfirmErrorOpponentAccept(Result result)
    {
        // Reported as ACCEPT because the friend list screen ignores other types; it then adds the
        // player to the cached friends.
        OnApiResult?.Invoke(UserDataDisplayButtonType.ACCEPT, selectFriendData);
        RemoveUserAndUpdateListView();
    }

    public void RemoveUserAndUpdateListView()
    {
        RemoveUserData(selectFriendData);
        UpdateListView([.. FriendList]);
    }
}
