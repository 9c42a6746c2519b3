/*
 * Holds the working choice of an open sort window and keeps its buttons in step with it. Setup
 * must come first: it stores the callback, binds the buttons and shows the given setting. From
 * then on each press makes a changed copy of the choice and hands it to Show, which stores it and
 * redraws everything. Subclasses supply the handlers through Bind and say which kinds have no
 * direction.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

/// <summary>Keeps what the player has chosen in a sort window. Its template says which buttons it has; nothing counts until 変更.</summary>
public abstract class SortWindowController : ComponentBase
{
    /// <summary>
    /// Replaced only in Show, so that it can't differ from what the buttons display.
    /// </summary>
    private SortChoice choice;
    private Action<SortChoice>? onUpdateSortSetting;

    [Authored] private SceneObject? AttackerTypeObj { get; set; }
    [Authored] private SceneObject? SupporterTypeObj { get; set; }

    public void Setup(BattleType battleType, UserSortSettingData sortSettingData, Action<SortChoice>? onUpdateSortSetting)
    {
        this.onUpdateSortSetting = onUpdateSortSetting;
        AttackerTypeObj.SetShown(battleType == BattleType.ATTACKER);
        SupporterTypeObj.SetShown(battleType != BattleType.ATTACKER);
        foreach (var toggle in All<AttributeFlagToggle>()) toggle.OnClickToggle = OnClickAttributeToggle;
        Bind();
        Show(SortSettingController.ChoiceOf(sortSettingData));
    }

    /// <summary>
    /// After this, OnClickChangeButton still closes the window but reports nothing.
    /// </summary>
    public void Release() => onUpdateSortSetting = null;

    /// <summary>
    /// ALL selects everything; any other flag is flipped by XOR. With SWORD | BOW (5), pressing BOW
    /// (4) leaves SWORD (1), and pressing it again gives 5. Flipping off the last one leaves
    /// INVALID.
    /// </summary>
    public void OnClickWeaponTypeToggle(SortWeaponTypeFlag flag) =>
        Show(choice with { Types = flag == SortWeaponTypeFlag.ALL ? flag : choice.Types ^ flag });

    public void OnClickAttributeToggle(SortAttributeFlag flag) =>
        Show(choice with { Attributes = flag == SortAttributeFlag.ALL ? flag : choice.Attributes ^ flag });

    /// <summary>
    /// The kind decides only whether the buttons are enabled; the mark comes from the stored
    /// choice, which Show must therefore set first.
    /// </summary>
    public void GrayoutArrangementKindButton(SortKind kind)
    {
        foreach (var button in All<ArrangementKindButton>())
        {
            button.SetButtonEnable(!IgnoresArrangement(kind));
            button.UpdateArrangementKindButton(choice.Arrangement);
        }
    }

    [Callable]
    public void OnClickChangeButton()
    {
        onUpdateSortSetting?.Invoke(choice);
        OnClickCloseButton();
    }

    [Callable] public void OnClickCloseButton() => NavigationHelper.GoBackWindow();

    protected abstract bool IgnoresArrangement(SortKind kind);
    protected abstract void Bind();

    protected void Bind(Action<SortKind> onKind, Action<ArrangementKind> onArrangement, Action<SortWeaponTypeFlag> onType)
    {
        foreach (var button in All<SortKindButton>()) button.OnClickButton = onKind;
        foreach (var button in All<ArrangementKindButton>()) button.OnClickButton = onArrangement;
        foreach (var toggle in All<WeaponTypeFlagToggle>()) toggle.OnClickToggle = onType;
    }

    protected void Choose(SortKind kind) => Show(choice with { Kind = kind });
    protected void Choose(ArrangementKind arrangement) => Show(choice with { Arrangement = arrangement });

    /// <summary>
    /// Includes inactive objects, so buttons under the hidden one of the attacker and supporter
    /// parts are bound and updated too.
    /// </summary>
    private IEnumerable<T> All<T>() where T : Component => GetComponentsInChildren<T>(includeInactive: true);

    private void Show(SortChoice chosen)
    {
        choice = chosen;
        foreach (var button in All<SortKindButton>()) button.UpdateSortKind(choice.Kind);
        foreach (var toggle in All<WeaponTypeFlagToggle>()) toggle.UpdateWeaponTypeFilter(choice.Types);
        foreach (var toggle in All<AttributeFlagToggle>()) toggle.UpdateAttributeFilter(choice.Attributes);
        GrayoutArrangementKindButton(choice.Kind);
    }
}
