/*
 * Runs the part that unit and weapon windows share: strength panels, a data page, the lock and the
 * buttons that step through the forms. A subclass turns its options into Wishes and calls Open,
 * which builds the list of forms, sets up the panels and may fetch the dictionary before the
 * buttons are set for good. Close sends the lock, goes back and then runs what the caller wants
 * next. Release ends the showing and clears the wishes, which also mark that something is open.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>One unit or weapon in full, page by page. A lock that the owner sets here is sent when it closes.</summary>
public abstract class RosterDetailController<TRecord, TIcon> : ComponentBase where TRecord : class where TIcon : RosterIcon<TRecord, TIcon>
{
    /// <summary>What the options of units and of weapons have in common. Pages count from 1.</summary>
    protected sealed record Wishes(int BaseDepth, int DepthOffset, int FirstPage)
    {
        public bool IsMaxLevel, IsEndless, HasCloseButton, HasBackground, GreysUnknownForm, HasFavorite, HasBuildup;
        public bool HasArousalOnTop, HasDataPage, HasArousalOnDataPage;
        public Action<bool>? OnFavorite;
        public Action? OnClose;
    }

    /// <summary>
    /// Each panel's offset as it was first met. Open adds the wished offset to this and not to the
    /// current one: 3 with a wish of 10 gives 13 on every opening, where adding to the current one
    /// would give 23 on the second.
    /// </summary>
    private readonly Dictionary<OnyrPanelDepthSetting, int> ownOffsets = [];
    private Wishes? wishes;
    /// <summary>
    /// The lock as it stands on the screen. Clicks change only this; CloseAsync sends it.
    /// </summary>
    private bool isFavorite;
    /// <summary>
    /// The chain of forms from the first to the last, in the order of awakening.
    /// </summary>
    private List<int> forms = [];
    /// <summary>
    /// The top page and the data page step through the forms apart from each other, so topForm and
    /// DataForm may differ.
    /// </summary>
    private int openedForm, topForm;
    private Routine? closing;

    [Authored] private StatusDisplay<TRecord, TIcon>[] StrengthStatusDisplays { get; set; } = [];
    [Authored] private StatusDisplay<TRecord, TIcon> DataStatusDisplay { get; set; } = null!;
    [Authored] private SwipePagerController Pager { get; set; } = null!;
    [Authored] private FavoriteIconController FavoriteIconCtrl { get; set; } = null!;
    [Authored] private SceneObject BuildupButton { get; set; } = null!;
    [Authored] private SceneObject CloseButton { get; set; } = null!;
    [Authored] private SceneObject MaxLabelObj { get; set; } = null!;

    /// <summary>They lead to the next form, and from the last one to the first.</summary>
    [Authored] private Button TopArousalButton { get; set; } = null!;
    [Authored] private Button DataArousalButton { get; set; } = null!;

    public bool IsBackgroundWindowActive { get; set; } = true;

    /// <summary>What is shown, when it belongs to the player.</summary>
    protected TRecord? Own { get; private set; }

    protected int DataForm { get; private set; }

    [Callable] public void OnClickCloseButton() => Close(null);
    [Callable] public void OnClickArousalButtonOnTopPage() => ShowOnTop(Next(topForm));
    public void OnClickFavoriteButton(bool isFavorite) => this.isFavorite = isFavorite;

    public void ShowAllPages() => Pager.ShowAllPages();

    protected void SwitchDataPage() => ShowOnDataPage(Next(DataForm));

    protected abstract int FirstFormOf(int masterId);

    /// <summary>What it becomes when it awakens; 0 for a last form.</summary>
    protected abstract int FormAfter(int masterId);
    /// <summary>
    /// Null when nothing has to be fetched.
    /// </summary>
    protected abstract IEnumerator? RefreshDictionary();
    protected abstract bool IsInDictionary(int masterId);
    protected abstract void ShowMaster(StatusDisplay<TRecord, TIcon> panel, int masterId, bool isMaxLevel);

    protected Task Open(Wishes wishes, int masterId, TRecord? record, Player? owner)
    {
        var kind = Belongings<TRecord>.Kind;
        // A record without an owner is treated like a master: the panels then show the form and
        // not the record.
        var isOwned = record is not null && owner is not null;
        var isOwn = isOwned && owner!.Status?.user_id == UserData.Player.Status?.user_id;
        (this.wishes, Own, openedForm, IsBackgroundWindowActive) = (wishes, isOwn ? record : null, masterId, wishes.HasBackground);
        forms = [];
        // Starts from the first form whichever one was opened. With 10 becoming 11 and 11 being
        // the last, opening 11 still gives 10, 11. The check for a repeated form keeps a circle in
        // the data from looping without end.
        for (var form = FirstFormOf(masterId); form > 0 && !forms.Contains(form); form = FormAfter(form)) forms.Add(form);
        foreach (var setting in GetComponentsInChildren<OnyrPanelDepthSetting>(includeInactive: true))
        {
            ownOffsets.TryAdd(setting, setting.OffsetDepth);
            setting.Setup((OnyrPanelDepth)wishes.BaseDepth, ownOffsets[setting] + wishes.DepthOffset, isImmediate: true);
        }
        CloseButton.SetActive(wishes.HasCloseButton);
        BuildupButton.SetActive(isOwn && wishes.HasBuildup);
        MaxLabelObj.SetActive(wishes.IsMaxLevel && !isOwned);
        // The record is read only when it is the player's own; otherwise the lock starts as off.
        FavoriteIconCtrl.Setup(isFavorite = isOwn && kind.Favorite(record!), OnClickFavoriteButton, isOwn, wishes.HasFavorite);
        TopArousalButton.SceneObject.SetActive(!isOwned && wishes.HasArousalOnTop && forms.Count > 1);
        DataArousalButton.SceneObject.SetActive(wishes.HasArousalOnDataPage && forms.Count > 1);
        DataStatusDisplay.IsActive = wishes.HasDataPage;
        // An owned record fills the strength panels with its own values, and the button for forms
        // on top stays hidden for it.
        if (isOwned) foreach (var panel in StrengthStatusDisplays) panel.Setup(record, owner);
        else ShowOnTop(masterId);
        if (wishes.HasDataPage) ShowOnDataPage(masterId);
        Pager.IsEndless = wishes.IsEndless;
        Pager.Setup(null, wishes.FirstPage, isChangeFinished: false);
        // The dictionary matters only when unknown forms are greyed and a button for forms is in
        // view. Once it has come, the buttons are set again, because Next may now find other
        // forms.
        var asksDictionary = wishes.GreysUnknownForm
            && (TopArousalButton.SceneObject.ActiveSelf || DataArousalButton.SceneObject.ActiveSelf);
        return Task.Empty().ContinueWith(() => asksDictionary ? RefreshDictionary() : null).OnEnd(ShowSwitches);
    }

    /// <summary>
    /// Wishes are cleared before OnClose is called, so a second call, even from within that
    /// callback, returns early and tells nobody twice.
    /// </summary>
    public virtual void Release()
    {
        (var closed, wishes, Own) = (wishes, null, null);
        if (closed is null) return;
        closed.OnClose?.Invoke();
        foreach (var panel in StrengthStatusDisplays.Append(DataStatusDisplay)) panel.Release();
        Pager.Release();
    }

    protected virtual void ShowOnDataPage(int masterId)
    {
        // DataForm has to be set before ShowSwitches, which works out the next form from it.
        ShowMaster(DataStatusDisplay, DataForm = masterId, isMaxLevel: false);
        ShowSwitches();
    }

    protected void Close(Action? then)
    {
        // While a closing runs, a further call is dropped together with its action. The routine is
        // started on CommonUI and not on this component, since it has work left after the window
        // is gone.
        if (closing is not { IsRunning: true }) closing = CommonUI.Instance.StartRoutine(CloseAsync(then));
    }

    private IEnumerator CloseAsync(Action? then)
    {
        using (CommonUI.BlockInput())
        {
            // The lock is sent before going back, because Release clears Own and the wishes.
            if (Own is not null)
                yield return Belongings<TRecord>.Kind.SetFavoriteAsync(Own, isFavorite, wishes!.OnFavorite);
            yield return NavigationHelper.GoBackWindowAsync();
        }
        // Runs after the input block has ended, so what opens next doesn't start under it.
        then?.Invoke();
    }

    /// <summary>
    /// Passes over unknown forms and falls back to the first. With 10, 11, 12 and only 11 unknown,
    /// 10 leads to 12 and 12 to 10. If 11 and 12 are unknown, 10 leads to itself, which turns the
    /// button off. The list must not be empty, as forms[0] is read in any case.
    /// </summary>
    private int Next(int form) => forms.SkipWhile(one => one != form).Skip(1).FirstOrDefault(IsKnown, forms[0]);

    /// <summary>
    /// The form the window was opened with counts as known whatever the dictionary says.
    /// </summary>
    private bool IsKnown(int form) => form == openedForm || wishes is not { GreysUnknownForm: true } || IsInDictionary(form);

    private void ShowOnTop(int masterId)
    {
        topForm = masterId;
        foreach (var panel in StrengthStatusDisplays) ShowMaster(panel, masterId, wishes!.IsMaxLevel);
        ShowSwitches();
    }

    private void ShowSwitches()
    {
        // With a single form there is nowhere to step to, and the buttons are hidden.
        if (forms.Count < 2) return;
        foreach (var (button, form) in ((Button, int)[])[(TopArousalButton, topForm), (DataArousalButton, DataForm)])
        {
            var next = Next(form);
            // For 10, 11: while 10 is shown the text names the awakened form, while 11 is shown
            // the one before. A form that leads to itself keeps the text for the awakened one.
            button.GetComponent<Label>()!.Text = next == forms[0] && next != form ? "覚醒前" : "覚醒後";
            button.SetEnableEx(next != form);
        }
    }
}
