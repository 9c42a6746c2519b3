/*
 * Connects a friend screen with its scrolling rows. The screen calls Setup for the callbacks,
 * SetListInfo when a list is chosen and UpdateListView when its players are known. UpdateListView
 * converts the players for the rows and then writes the count. SetListInfo must come first,
 * because the list type it stores decides whether a count is shown and which limit applies.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>The list that all friend screens show: its heading, its count and its rows.</summary>
public sealed class FriendListScrollViewController : ComponentBase
{
    private UserListType currentListType;

    [Authored] private Sprite? ListTypeSprite { get; set; }
    [Authored] private Label? ListInfoLabel { get; set; }
    [Authored] private FriendListScrollView FriendListScrollView { get; set; } = null!;
    [Authored] private SceneObject ScrollViewRootObject { get; set; } = null!;
    [Authored] private SceneObject? FriendNumberPanelObject { get; set; }

    /// <summary>Keeps rows that show two things in turn in step.</summary>
    [Authored] public InfomationSwitchAnimationController? AnimationCtrl { get; private set; }

    /// <summary>
    /// Only stores the callbacks. Rows that already exist keep the OnClickButton they were created
    /// with.
    /// </summary>
    public void Setup(Action<UserDataDisplayButtonType, UserDataDisplayItem> onSelectItem, Action<UserLiteData> onDetailWindow,
        Action<UserLiteData, UserDataDisplayItem>? onUpdateListItem) =>
        (FriendListScrollView.OnClickButton, FriendListScrollView.OnDetailWindow, FriendListScrollView.OnUpdateListItem) =
            (onSelectItem, onDetailWindow, onUpdateListItem);

    public void SetListInfo(UserListType listType, UserDataDisplayButtonType buttonType)
    {
        currentListType = listType;
        if (FriendConst.HeaderSpriteOf(listType) is { } heading) ListTypeSprite.Show(heading);
        (FriendListScrollView.ButtonType, FriendListScrollView.IsFriend) = (buttonType, listType == UserListType.FRIEND);
    }

    public void UpdateListView(FriendData[]? users, Action? onFinishSetup)
    {
        ScrollViewRootObject.SetActive(users is { Length: > 0 });
        // An empty list never reaches the rows' Setup, so the callback that lets touches through
        // again is called here. The old rows aren't released in this case; OnUpdateList clears
        // them beforehand.
        if (users is { Length: > 0 }) FriendListScrollView.Setup([.. users.Select(user => new UserLiteData(user))], onFinishSetup);
        else onFinishSetup?.Invoke();
        SetUserNum(users?.Length ?? 0);
    }

    /// <summary>Friends and sent requests have a limit that grows with the rank.</summary>
    public void SetUserNum(int userNum)
    {
        // For the other lists the number panel keeps its state, which is why the friend list
        // screen hides it when the tab changes.
        if (currentListType is not (UserListType.FRIEND or UserListType.REQUEST)) return;
        // The friends' count is shown even at 0, that of sent requests only from 1.
        FriendNumberPanelObject.SetShown(currentListType == UserListType.FRIEND || userNum != 0);
        var grow = MasterData.GetUserGrowFromRank(UserData.Player.Status!.rank);
        var limit = currentListType == UserListType.FRIEND ? grow?.max_friend_number : grow?.max_request_friend_number;
        // With a limit of 20, 19 gives 19/20, while 20 is no longer below it and takes the red
        // form. If no limit is found for the rank, the bare count is written.
        ListInfoLabel.Write(limit is null ? $"{userNum}"
            : string.Format(userNum < limit ? FriendConst.COUNT_FORMAT : FriendConst.COUNT_FULL_FORMAT, userNum, limit));
    }

    public void ClearListView() => FriendListScrollView.Release();
    public void HideNumberPanel() => FriendNumberPanelObject.SetShown(false);
    /// <summary>
    /// Reaches only a player whose row exists at the moment; for others nothing happens.
    /// </summary>
    public void EnableActionButton(int userId, bool isEnable) => FriendListScrollView.EnableActionButton(userId, isEnable);

    public void SetupAnimation(bool isObjectInActive)
    {
        if (!AnimationCtrl.Exists()) return;
        // The unit's icon stays as it is.
        AnimationCtrl.Setup(part => !part.GetComponent<UnitIconExtension>().Exists());
        AnimationCtrl.ResetAnimation(isObjectInActive);
    }

    /// <summary>
    /// FriendScreenBase calls SetupAnimation as the screen begins to come in and this method once
    /// it has arrived.
    /// </summary>
    public void StartAnimation(bool isWait)
    {
        if (AnimationCtrl.Exists()) AnimationCtrl.StartAnimation(isWait);
    }
}
