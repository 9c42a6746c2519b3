/*
 * Shows players page by page in a fixed set of rows. Setup starts Fill, which fetches the friends
 * if needed, copies the players and lets SetupPager make the rows and lay out the panels. From
 * then on OnChangePage refills the same rows whenever the pager reports another page. Set
 * OnClickButton, ButtonType and PageItemNum before Setup, because the rows receive the click
 * handler when they are made.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>A list of other players, some to a page. At present only a gallery shows it.</summary>
public sealed partial class UserListPageView : ComponentBase
{
    private const int ARROW_OFFSET = 50, PAGE_INFO_PANEL_OFFSET = 35;

    private readonly List<UserDataDisplayItem> rows = [];
    /// <summary>
    /// Counts from 1; 0 means that no page has been shown yet.
    /// </summary>
    private int nowPageIndex;

    [Authored] private PagerController PagerCtrl { get; set; } = null!;
    [Authored] private Grid ItemGrid { get; set; } = null!;
    [Authored] private SceneObject PageInfoPanel { get; set; } = null!;
    [Authored] private SceneObject ArrowPanel { get; set; } = null!;

    /// <summary>Gets as high as the rows of a page.</summary>
    [Authored] private UIWidget ViewWidget { get; set; } = null!;
    [Authored] private int UnitIconDepth { get; set; }

    /// <summary>Fetches the player's friends if they aren't known yet, so that the rows can mark them.</summary>
    [Authored] private bool IsSetFriendData { get; set; } = true;
    [Authored] private bool EnableLastLoginTime { get; set; }

    public Action<UserDataDisplayButtonType, UserDataDisplayItem>? OnClickButton { private get; set; }
    public UserDataDisplayButtonType ButtonType { private get; set; }

    /// <summary>Rows to a page.</summary>
    public int PageItemNum { private get; set; } = 1;

    public List<UserLiteData>? UserLiteDataList { get; private set; }
    public int UserLiteDataNum => UserLiteDataList?.Count ?? 0;

    /// <summary>Shows the players, once it is known who of them are friends. Release an earlier list first.</summary>
    public void Setup(UserLiteData[]? userDataArray, Action? onFinishViewSetup)
    {
        // With null nothing starts, and onFinishViewSetup isn't called either.
        if (userDataArray is not null) StartRoutine(Fill(userDataArray, onFinishViewSetup));
    }

    private IEnumerator Fill(UserLiteData[] users, Action? onFinish)
    {
        // An answer without a list is stored as an empty one, so the friends count as known and
        // aren't fetched again.
        if (IsSetFriendData && UserData.Player.FriendList is null)
            yield return FriendApiClient.GetFriendList(answer =>
                UserData.Player.FriendList = [.. (answer.user_list ?? []).Select(friend => new UserLiteData(friend))]);
        UserLiteDataList = [.. users];
        SetupPager();
        onFinish?.Invoke();
    }

    private void SetupPager()
    {
        // Back to no page, so that OnChangePage doesn't take the first page of a new list for a
        // repeat.
        nowPageIndex = 0;
        for (var i = 0; i < PageItemNum; i++)
        {
            var row = ObjectFactory.Myroom.CreateUserDataDisplayItem(ItemGrid.SceneObject)!;
            (row.UnitIconDepth, row.OnClickButton) = (UnitIconDepth, OnClickButton);
            rows.Add(row);
        }
        ItemGrid.LayOut();
        // Both panels hang from this height. Five rows of 100 make 500, which puts the arrows at
        // 50 - 250 = -200 and the page info at 35 - 500 = -465.
        var height = ItemGrid.CellHeight * PageItemNum;
        ViewWidget.Height = (int)height;
        ArrowPanel.Transform.LocalPosition = new(0, ARROW_OFFSET - height / 2, 0);
        PageInfoPanel.SetActive(true);
        PageInfoPanel.Transform.LocalPosition = new(0, PAGE_INFO_PANEL_OFFSET - height, 0);
        PagerCtrl.SetFlickEvent(OnChangePage);
        PagerCtrl.SetPageNum(UserLiteDataNum, PageItemNum);
        PagerCtrl.SetFirstPageData(PagerController.MIN_PAGE_NUM);
        // Arrows are of use only with a second page; exactly PageItemNum players still fit on one.
        ArrowPanel.SetActive(UserLiteDataNum > PageItemNum);
    }

    private void OnChangePage(int pageIndex)
    {
        // Skips a repeated page, and events that arrive when Release has already removed the rows.
        if (pageIndex == nowPageIndex || rows.Count == 0) return;
        nowPageIndex = pageIndex;
        for (var i = 0; i < rows.Count; i++)
        {
            // Page 2 with 5 rows to a page starts at place 5, so its row 3 shows place 8. On the
            // last page the rows past the end are hidden, not destroyed.
            var place = (pageIndex - 1) * PageItemNum + i;
            rows[i].IsActive = place < UserLiteDataNum;
            if (place >= UserLiteDataNum) continue;
            var user = UserLiteDataList![place];
            rows[i].Setup(user, ButtonType, EnableLastLoginTime, UserData.Player.IsFriend(user.user_id), null);
        }
    }
}
