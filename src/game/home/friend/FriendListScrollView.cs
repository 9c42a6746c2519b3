/*
 * Shows a list of any length with at most MaxItemNum row objects. Setup destroys the old rows,
 * copies the players, creates the rows needed and gives ItemWrapContent the method that fills
 * them. OnInitializeItem then finds the player for a place and sets up the row. The callbacks,
 * ButtonType and IsFriend must be set before Setup, as new rows take OnClickButton when they are
 * created.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>Players in a list of few rows, which are filled anew while it scrolls.</summary>
public sealed class FriendListScrollView : ComponentBase
{
    /// <summary>
    /// The row objects, not the players. One row shows different players over time, so it is found
    /// by its present UserId.
    /// </summary>
    private readonly List<UserDataDisplayItem> rows = [];

    [Authored] private ScrollView ScrollView { get; set; } = null!;
    [Authored] private RecyclingList ItemWrapContent { get; set; } = null!;
    [Authored] private int UnitIconDepth { get; set; }
    [Authored] private int MaxItemNum { get; set; } = 6;

    public bool IsFriend { get; set; }
    public UserDataDisplayButtonType ButtonType { get; set; }
    public List<UserLiteData> UserDataList { get; private set; } = [];
    public Action<UserDataDisplayButtonType, UserDataDisplayItem>? OnClickButton { get; set; }
    public Action<UserLiteData, UserDataDisplayItem>? OnUpdateListItem { get; set; }
    public Action<UserLiteData>? OnDetailWindow { get; set; }

    public void Setup(UserLiteData[]? userDataArray, Action? onFinishSetup)
    {
        // Null keeps the rows as they are and doesn't call onFinishSetup.
        if (userDataArray is null) return;
        Release();
        UserDataList = [.. userDataArray];
        // With the default of 6, 3 players get 3 rows and 50 players get 6.
        while (rows.Count < Math.Min(UserDataList.Count, MaxItemNum))
        {
            rows.Add(ObjectFactory.Myroom.CreateUserDataDisplayItem(ItemWrapContent.SceneObject)!);
            (rows[^1].UnitIconDepth, rows[^1].OnClickButton) = (UnitIconDepth, OnClickButton);
        }
        ItemWrapContent.Fill = OnInitializeItem;
        ItemWrapContent.SetVerticalIndex(UserDataList.Count);
        ScrollView.ResetPosition();
        ItemWrapContent.SortByMovement();
        onFinishSetup?.Invoke();
    }

    public void OnInitializeItem(SceneObject item, int wrapIndex, int realIndex)
    {
        if (item.GetComponent<UserDataDisplayItem>() is not UserDataDisplayItem row) return;
        // Places count 0, -1, -2 … downwards.
        if (UserDataList.ElementAtOrDefault(-realIndex) is not { } user)
        {
            item.SetActive(false);
            return;
        }
        // The player's own row gets no handler for the profile window.
        row.Setup(user, ButtonType, enableLastLoginTime: true, IsFriend, user.user_id == UserData.Player.Status!.user_id
            ? null : OnDetailWindow);
        // Comes after row.Setup, so that Setup doesn't overwrite what the listener changes in the
        // row.
        OnUpdateListItem?.Invoke(user, row);
    }

    public void EnableActionButton(int userId, bool isEnable)
    {
        if (rows.Find(row => row.UserId == userId) is UserDataDisplayItem shown) shown.EnableButton(isEnable);
    }

    public void Release()
    {
        foreach (var row in rows)
        {
            row.Release();
            row.SceneObject.DestroyNow();
        }
        // Without this, Setup would count the destroyed rows and create too few.
        rows.Clear();
        UserDataList.Clear();
    }
}
