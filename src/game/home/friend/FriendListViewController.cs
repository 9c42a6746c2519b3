/*
 * Lists the friends and releases one after a question. The pressed row's friend is kept in
 * selectFriendData through the question, the call and the message, and is removed when the message
 * closes. Each list that passes through UpdateListView also rewrites the friends and their number
 * in UserData.Player, so the shared cache follows both a fetch and a removal.
 */
using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>The tab of the player's friends.</summary>
public sealed class FriendListViewController : FriendListViewControllerBase
{
    /// <summary>
    /// Unset until a row's button is pressed; the release handlers rely on SelectItemButton having
    /// run.
    /// </summary>
    private FriendData selectFriendData = null!;

    [Authored] private TextureLoader NaviTexture { get; set; } = null!;

    public override Task Initialize()
    {
        NaviTexture.Show(ImageResourceSetting.Common.GetNaviBalloonImageName());
        return Task.Empty();
    }

    public override Task UpdatePanel() => new(FriendApiClient.GetFriendList(answer => Show(answer.user_list)));

    public override void UpdateListView(FriendData[]? users)
    {
        var cached = UserData.Player.FriendList ??= [];
        // Emptied and refilled instead of replaced, so whoever holds this list sees the new
        // friends.
        cached.Clear();
        cached.AddRange((users ?? []).Select(user => new UserLiteData(user)));
        UserData.Player.Status!.friend_number = cached.Count;
        UpdateViewBackStatus(cached.Count > 0);
        base.UpdateListView(users);
    }

    public override void SelectItemButton(UserDataDisplayButtonType buttonType, FriendData friendData)
    {
        selectFriendData = friendData;
        OpenConfirmDialog(DialogType.YES_NO, FriendConst.RELEASE_TITLE, FriendConst.RELEASE_QUESTION, OnSelectConfirmRelease);
    }

    public void OnSelectConfirmRelease(Result result)
    {
        // No and the back key arrive as ONE and end here, with nothing sent.
        if (result == Result.TWO)
            Send(FriendApiClient.ReleaseFriend(new() { release_user_id = selectFriendData.user_id }),
                _ => Tell(FriendConst.RELEASED, OnSelectConfirmReleaseComplete));
    }

    public void OnSelectConfirmReleaseComplete(Result result) => RemoveUserAndUpdateListView(selectFriendData.user_id);

    public void RemoveUserAndUpdateListView(int userId)
    {
        // Searches by id, because a fetch in the meantime puts other objects into FriendList. If
        // the friend is gone already, nothing is drawn again.
        if (FindUser(userId) is not { } friend) return;
        RemoveUserData(friend);
        UpdateListView([.. FriendList]);
    }

    [Callable]
    public void OnClickSearchButton()
    {
        var parameter = ScreenParameterBase.FadeOnlyParam;
        parameter.isPushHistory = true;
        NavigationHelper.GoToScreen<FriendSearchScreen>(parameter);
    }
}
