using Result = ONYR.UI.Common.Base.CommonWindow.ButtonActionResult;

namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>One kind of list of players: it fetches them, keeps them, and answers their rows' buttons. Its screen draws the rows.</summary>
public abstract class FriendListViewControllerBase : ComponentBase
{
    private Action<Result>? onSelectConfirm;

    [Authored] public UserDataDisplayButtonType ListButtonType { get; private set; } = UserDataDisplayButtonType.ACCEPT;
    [Authored] private SceneObject? EmptyPanelObject { get; set; }

    /// <summary>A ground behind the rows, for templates that have one. None has at present.</summary>
    [Authored] private SceneObject? ViewBackObject { get; set; }

    /// <summary>In the server's order.</summary>
    public List<FriendData> FriendList { get; } = [];

    public Action<FriendData[]?>? OnUpdate { get; set; }

    /// <summary>Gets a player's id, and whether the button in that row can be pressed from now on.</summary>
    public Action<int, bool>? OnEnableActionButton { get; set; }
    public Action<UserDataDisplayButtonType, FriendData>? OnApiResult { get; set; }

    /// <summary>No dialog opens until the screen has handed it over.</summary>
    public CommonWindowHelper? ConfirmDialog { get; set; }

    public virtual Task Initialize() => Task.Empty();
    public abstract Task UpdatePanel();
    public abstract void SelectItemButton(UserDataDisplayButtonType buttonType, FriendData friendData);

    public void SetUserData(FriendData[]? users)
    {
        FriendList.Clear();
        FriendList.AddRange(users ?? []);
    }

    public void AddUserData(FriendData friendData) => FriendList.Add(friendData);
    public void RemoveUserData(FriendData friendData) => FriendList.Remove(friendData);
    public void RemoveUserDataAll() => FriendList.Clear();
    public FriendData? FindUser(int userId) => FriendList.Find(user => user.user_id == userId);

    public void UpdateUserChatBlockStatus(int userId)
    {
        if (FindUser(userId) is { } user) user.chat_block_flag = !user.chat_block_flag;
    }

    public void UpdateEmptyPanelStatus(bool isActive) => EmptyPanelObject.SetShown(isActive);
    public void UpdateViewBackStatus(bool isActive) => ViewBackObject.SetShown(isActive);

    public virtual void UpdateListView(FriendData[]? users)
    {
        UpdateEmptyPanelStatus(users is not { Length: > 0 });
        OnUpdate?.Invoke(users);
    }

    public void OpenConfirmDialog(DialogType dialogType, string title, string body, Action<Result>? callback)
    {
        if (ConfirmDialog is null) return;
        onSelectConfirm = callback;
        StartRoutine(ConfirmDialog.ConfirmAsync(dialogType, title, body, OnConfirmOk, OnConfirmNo, OnConfirmYes));
    }

    public void OnConfirmOk() => onSelectConfirm?.Invoke(Result.ONE);
    public void OnConfirmNo() => onSelectConfirm?.Invoke(Result.ONE);
    public void OnConfirmYes() => onSelectConfirm?.Invoke(Result.TWO);

    protected void Show(FriendData[]? users)
    {
        SetUserData(users);
        UpdateListView(users ?? []);
    }

    /// <summary>Makes the call with all touches blocked. Without an answer nothing follows.</summary>
    protected void Send<T>(ApiCall<T> call, Action<T> answered) where T : ApiResponseDataBase, new()
    {
        StartRoutine(Run());

        IEnumerator Run()
        {
            using (CommonUI.BlockInput()) yield return call;
            if (call.Succeeded) answered(call.Response);
        }
    }

    protected void Tell(string? text, Action<Result>? read = null)
    {
        if (text is not null) OpenConfirmDialog(DialogType.OK, "", text, read);
    }
}
