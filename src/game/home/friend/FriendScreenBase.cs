/*
 * Carries a friend screen from opening to closing. PrepareAsync loads the ground, readies the
 * views and the dialog, and then lets the screen fill its list; OnScreenInactive clears and
 * releases these again. In between, a press in a row goes through OnSelectItem to the current
 * view, and a new list returns through OnUpdateList.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Friend;

/// <summary>What the friend list and the search share: the ground, the rows, the dialog and the profile behind a row.</summary>
public abstract class FriendScreenBase : MyroomScreenBase
{
    /// <summary>
    /// One dialog for all views. It is usable only between CreateSystemWindow and Release, and the
    /// views hold it only during that time.
    /// </summary>
    private readonly CommonWindowHelper confirmDialog = new();

    [Authored] private TextureLoader BgTextureLoader { get; set; } = null!;
    [Authored] private string BgTextureName { get; set; } = "";
    [Authored] protected FriendListScrollViewController ScrollViewController { get; private set; } = null!;

    /// <summary>Takes all touches while a list is on its way.</summary>
    [Authored] private SceneObject TapRestrictionPanel { get; set; } = null!;

    protected abstract FriendListViewControllerBase CurrentView { get; }
    protected abstract IEnumerable<FriendListViewControllerBase> Views { get; }

    public abstract void OnUpdateFriendStatus(bool isChatBlockChanged, bool isFriendStatusChanged,
        OtherPlayerInformationWindow.FriendStatus friendStatus, int userId);

    public void EnableTap(bool isEnable) => TapRestrictionPanel.SetActive(!isEnable);
    /// <summary>
    /// Also runs for an empty list, so touches aren't left blocked when there are no rows.
    /// </summary>
    public void OnFinishListSetup() => EnableTap(true);

    public virtual void OnUpdateList(FriendData[]? users)
    {
        // An empty list skips the rows' own Setup, so without this the old rows would remain.
        ScrollViewController.ClearListView();
        ScrollViewController.UpdateListView(users, OnFinishListSetup);
    }

    public void OnSelectItem(UserDataDisplayButtonType buttonType, UserDataDisplayItem item)
    {
        // A row knows only its player's id. A press for someone no longer in the current view's
        // list is ignored.
        if (CurrentView.FindUser(item.UserId) is { } user) CurrentView.SelectItemButton(buttonType, user);
    }

    public void OnDetailWindow(UserLiteData user) =>
        OtherPlayerInformationWindow.Open(new() { UserId = user.user_id, OnUpdateFriendStatus = OnUpdateFriendStatus });

    /// <summary>Touches are let through afterwards, whether a list has come or not.</summary>
    protected IEnumerator PrepareAsync(Func<IEnumerator> fill)
    {
        EnableTap(false);
        try
        {
            yield return BgTextureLoader.LoadAsync(BgTextureName);
            // Readies every view, hidden tabs included, so that a later tab change needs only a
            // fetch.
            yield return WhenAllTask(Views.Select(view => view.Initialize())).OrFail();
            yield return confirmDialog.CreateSystemWindow(SceneObject);
            // Only now that the window exists, since a view opens dialogs as soon as it has the
            // helper.
            foreach (var view in Views) view.ConfirmDialog = confirmDialog;
            yield return fill();
        }
        finally { EnableTap(true); }
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        ScrollViewController.ClearListView();
        foreach (var view in Views)
        {
            view.RemoveUserDataAll();
            // Taken from the views before the release below, so that a late answer can't open the
            // released dialog.
            view.ConfirmDialog = null;
        }
        confirmDialog.Release();
        BgTextureLoader.Release();
        return base.OnScreenInactive(parameter);
    }

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        ScrollViewController.SetupAnimation(isObjectInActive: true);
        return base.OnScreenFrameIn(parameter);
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        ScrollViewController.StartAnimation(isWait: true);
        return base.OnScreenFrameInEnd(parameter);
    }
}
