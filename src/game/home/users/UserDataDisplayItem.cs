/*
 * Shows one player as a row and reports what is pressed on it. Setup stores the player, then
 * refreshes icon, texts, friend mark and balloon, and shows the button group that fits the list.
 * The button handlers all go through Tell, which passes the kind of button and the row itself to
 * OnClickButton, so the owner can read the player from the row. Because rows are reused, each
 * Setup must overwrite what the previous player left behind. Set UnitIconDepth before Setup, which
 * hands it to the icon.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>Another player in a list: name, comment, and what can be done. Lists set the same row up again for each player.</summary>
public sealed class UserDataDisplayItem : ComponentBase
{
    public sealed class ButtonData
    {
        [Authored] public SceneObject ButtonObj { get; set; } = null!;
        [Authored] public UserDataDisplayButtonType ButtonType { get; set; }
    }

    private UnitIconExtension? unitIcon;
    /// <summary>
    /// The button group ShowButtons last switched on, or null if none fitted. EnableButton works on
    /// this group only.
    /// </summary>
    private SceneObject? activeButtonObj;
    private Action<UserLiteData>? onDetailWindow;
    /// <summary>
    /// The balloon's width in the template, taken once in Created before a comment widens it.
    /// </summary>
    private int balloonDefaultWidth;

    [Authored] private Label NameLabel { get; set; } = null!;
    [Authored] private Label RankLabel { get; set; } = null!;
    [Authored] private SceneObject? LoginTimeBase { get; set; }
    [Authored] private Label? LoginTimeLabel { get; set; }

    /// <summary>Where the icon of the player's leading unit is made.</summary>
    [Authored] private SceneObject? UnitIconRoot { get; set; }
    [Authored] private int UnitIconSize { get; set; } = 96;
    [Authored] public int UnitIconDepth { private get; set; }
    [Authored] private Label? UnitLimitBreakLevelLabel { get; set; }

    /// <summary>The buttons of each kind of list.</summary>
    [Authored] private ButtonData[] ButtonList { get; set; } = [];
    [Authored] private Sprite? FriendSprite { get; set; }

    /// <summary>The balloon, as wide as the comment; the template has its width without one.</summary>
    [Authored] private UIWidget? CommentBalloonWidget { get; set; }
    [Authored] private Label CommentLabel { get; set; } = null!;

    public int UserId { get; private set; }
    public UserLiteData? OwnerUserLiteData { get; private set; }

    /// <summary>Called with what the player wants to do, and the row.</summary>
    public Action<UserDataDisplayButtonType, UserDataDisplayItem>? OnClickButton { private get; set; }

    /// <param name="userLiteData">The player.</param>
    /// <param name="buttonType">Which buttons the row has.</param>
    /// <param name="isFriend">Marks him as a friend.</param>
    /// <param name="onDetailWindow">Called when his unit is held.</param>
    public void Setup(UserLiteData userLiteData, UserDataDisplayButtonType buttonType, bool isFriend, Action<UserLiteData>? onDetailWindow)
    {
        (OwnerUserLiteData, UserId, this.onDetailWindow) = (userLiteData, userLiteData.user_id, onDetailWindow);
        (NameLabel.PlainText, RankLabel.Text) = (userLiteData.name, $"{userLiteData.rank}");
        SetupUnitIcon(userLiteData.unit_id);
        UnitLimitBreakLevelLabel.Write($"{userLiteData.unit_limit_break_level}");
        FriendSprite.SetShown(isFriend);
        SetComment(userLiteData.comment);
        ShowButtons(buttonType);
    }

    public void Setup(UserLiteData userLiteData, UserDataDisplayButtonType buttonType, bool enableLastLoginTime, bool isFriend,
        Action<UserLiteData>? onDetailWindow)
    {
        // The other Setup doesn't touch the login time. With enableLastLoginTime false, label and
        // base stay as they are.
        Setup(userLiteData, buttonType, isFriend, onDetailWindow);
        if (enableLastLoginTime) EnableLoginTime(userLiteData.last_login_time);
    }

    public void EnableLoginTime(string lastDate)
    {
        if (!LoginTimeLabel.Exists()) return;
        // Clearing the text keeps a reused row from showing the previous player's time.
        if (string.IsNullOrEmpty(lastDate))
        {
            LoginTimeLabel.Text = "";
            return;
        }
        LoginTimeBase.SetShown(true);
        // Minutes are dropped, as the text goes no finer than hours: 0 days and 3 hours gives
        // 3時間前ログイン.
        DateTimeHelper.ElapsedTime(lastDate, out var days, out var hours, out _);
        LoginTimeLabel.Text = LastLogin.Text(days, hours);
    }

    /// <summary>Lets the row's buttons be pressed, or not while an answer is awaited.</summary>
    public void EnableButton(bool isEnable)
    {
        // Does nothing before the first Setup, after Release, or when no group fits the button
        // type.
        if (!activeButtonObj.Exists()) return;
        foreach (var button in activeButtonObj.GetComponentsInChildren<Button>()) button.SetEnableEx(isEnable);
    }

    public void Release()
    {
        // The icon was made at run time, so the row destroys it itself. Clearing the reference
        // lets the next Setup make a new one. UserId, OwnerUserLiteData and OnClickButton keep
        // their values.
        if (unitIcon.Exists()) unitIcon.SceneObject.Destroy();
        (unitIcon, onDetailWindow, activeButtonObj) = (null, null, null);
    }

    [Callable] public void OnClickInviteButton() => Tell(UserDataDisplayButtonType.INVITE);
    [Callable] public void OnClickDetailButton() => Tell(UserDataDisplayButtonType.DETAIL);
    [Callable] public void OnClickJoiningButton() => Tell(UserDataDisplayButtonType.JOINING);
    [Callable] public void OnClickExpulsionButton() => Tell(UserDataDisplayButtonType.EXPULSION);
    [Callable] public void OnClickReleaseButton() => Tell(UserDataDisplayButtonType.RELEASE);
    [Callable] public void OnClickAcceptButton() => Tell(UserDataDisplayButtonType.ACCEPT);
    [Callable] public void OnClickRejectButton() => Tell(UserDataDisplayButtonType.REJECT);
    [Callable] public void OnClickCancelButton() => Tell(UserDataDisplayButtonType.CANCEL);
    [Callable] public void OnClickRequestButton() => Tell(UserDataDisplayButtonType.REQUEST);

    /// <summary>
    /// Has to run before the first comment is set, since SetComment adds to this width. Without a
    /// balloon the width is never used.
    /// </summary>
    protected override void Created() => balloonDefaultWidth = CommentBalloonWidget.Exists() ? CommentBalloonWidget.Width : 0;

    private void Tell(UserDataDisplayButtonType type) => OnClickButton?.Invoke(type, this);

    private void SetupUnitIcon(int unitId)
    {
        if (!UnitIconRoot.Exists()) return;
        // Made once and kept, so setting the row up again only refills the icon. The handler reads
        // the fields when the icon is held, not now, and so reports the row's current player.
        if (!unitIcon.Exists()) unitIcon = ObjectFactory.Icon.CreateUnitIconExtension(UnitIconRoot)!;
        (unitIcon.IsHoldPress, unitIcon.OnExternalDetailWindow) = (true, _ => onDetailWindow?.Invoke(OwnerUserLiteData!));
        unitIcon.Setup(MasterData.Unit[unitId], UnitIconSize, UnitIconDepth, 0, 0);
    }

    private void SetComment(string? comment)
    {
        // A missing comment is replaced by the standard text before shortening, so the label is
        // never left with the last player's words.
        CommentLabel.SetText(MyroomConst.ShortComment(string.IsNullOrEmpty(comment) ? MyroomConst.NO_COMMENT : comment));
        // Needs the text set first, as the label's width follows from it. Starting from the
        // template's width keeps the balloon from growing with each reuse: 40 plus a label of 120
        // gives 160, and a next label of 60 gives 100.
        if (CommentBalloonWidget.Exists()) CommentBalloonWidget.Width = balloonDefaultWidth + CommentLabel.Width;
    }

    private void ShowButtons(UserDataDisplayButtonType type)
    {
        // Reset first, so a type without a group hides all the groups and leaves EnableButton
        // nothing to act on.
        activeButtonObj = null;
        foreach (var group in ButtonList)
        {
            group.ButtonObj.SetActive(group.ButtonType == type);
            if (group.ButtonType == type) activeButtonObj = group.ButtonObj;
        }
    }
}
