/*
 * Runs the sort windows without a separate controller. OnWindowActive takes the setting and
 * callback from the parameter, binds whatever buttons the template has, and shows the setting.
 * Each press passes a changed copy of the choice to Show, which stores it and redraws all buttons;
 * the callback gets the result only from OnClickChangeButton. The unit and weapon bases differ in
 * the kinds for which the arrangement buttons are disabled.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public sealed class SortWindowParameter : WindowParameterBase
{
    public BattleType battleType { get; set; } = BattleType.ATTACKER;
    public UserSortSettingData sortSettingData { get; set; } = new();
    /// <summary>
    /// Gets the whole choice, attributes included, for units and weapons alike.
    /// </summary>
    public Action<SortChoice>? onUpdateSortSettings { get; set; }
}

/// <summary>Where the player chooses a list's order and filter. Its template says which buttons it has; nothing counts until 変更.</summary>
public abstract class SortWindowBase : WindowBase
{
    /// <summary>
    /// Set only in Show, together with the redraw, so the two stay equal.
    /// </summary>
    private SortChoice choice;
    private Action<SortChoice>? onUpdateSortSetting;

    [Authored] private SceneObject? AttackerTypeObj { get; set; }
    [Authored] private SceneObject? SupporterTypeObj { get; set; }

    protected abstract bool IgnoresArrangement(SortKind kind);

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        var asked = (SortWindowParameter)parameter!;
        onUpdateSortSetting = asked.onUpdateSortSettings;
        AttackerTypeObj.Show(asked.battleType == BattleType.ATTACKER);
        SupporterTypeObj.Show(asked.battleType != BattleType.ATTACKER);
        // The handlers read the choice field when pressed, not when bound, so each press builds on
        // the one before.
        foreach (var button in All<SortKindButton>()) button.OnClickButton = kind => Show(choice with { Kind = kind });
        foreach (var button in All<ArrangementKindButton>()) button.OnClickButton = kind => Show(choice with { Arrangement = kind });
        // ALL sets every type, while a single flag is flipped: LANCE (2) pressed on ALL (7) leaves
        // 5, SWORD and BOW.
        foreach (var toggle in All<WeaponTypeFlagToggle>())
            toggle.OnClickToggle = flag => Show(choice with { Types = flag == SortWeaponTypeFlag.ALL ? flag : choice.Types ^ flag });
        foreach (var toggle in All<AttributeFlagToggle>())
            toggle.OnClickToggle = flag =>
                Show(choice with { Attributes = flag == SortAttributeFlag.ALL ? flag : choice.Attributes ^ flag });
        Show(SortSettingController.ChoiceOf(asked.sortSettingData));
        return null;
    }

    /// <summary>
    /// Nothing needs undoing, since the next OnWindowActive replaces the callback, the handlers and
    /// the choice.
    /// </summary>
    protected override Task? OnWindowInactive(WindowParameter? parameter) => null;

    [Callable]
    public void OnClickChangeButton()
    {
        // Reports before leaving, so the opener has the choice before GoBack starts.
        onUpdateSortSetting?.Invoke(choice);
        GoBack();
    }

    [Callable] public void OnClickCloseButton() => GoBack();

    private IEnumerable<T> All<T>() where T : Component => GetComponentsInChildren<T>(includeInactive: true);

    private void Show(SortChoice chosen)
    {
        choice = chosen;
        foreach (var button in All<SortKindButton>()) button.UpdateSortKind(choice.Kind);
        foreach (var toggle in All<WeaponTypeFlagToggle>()) toggle.UpdateWeaponTypeFilter(choice.Types);
        foreach (var toggle in All<AttributeFlagToggle>()) toggle.UpdateAttributeFilter(choice.Attributes);
        foreach (var button in All<ArrangementKindButton>())
        {
            // A disabled button still shows the arrangement, which is kept and applies again once
            // another kind is chosen.
            button.SetButtonEnable(!IgnoresArrangement(choice.Kind));
            button.UpdateArrangementKindButton(choice.Arrangement);
        }
    }
}

public abstract class UnitSortWindowBase : SortWindowBase
{
    /// <summary>
    /// For these kinds the direction can't be chosen.
    /// </summary>
    protected override bool IgnoresArrangement(SortKind kind) => kind is SortKind.FAVORITE or SortKind.SYLLABARY_ORDER;
}

public abstract class WeaponSortWindowBase : SortWindowBase
{
    /// <summary>
    /// Here SYLLABARY_ORDER leaves the arrangement buttons enabled, unlike for units.
    /// </summary>
    protected override bool IgnoresArrangement(SortKind kind) => kind is SortKind.FAVORITE;
}

public sealed class UnitSortWindow : UnitSortWindowBase;

public sealed class SubUnitChangeSortWindow : UnitSortWindowBase;

public sealed class WeaponSortWindow : WeaponSortWindowBase;

public sealed class MainWeaponChangeSortWindow : WeaponSortWindowBase;

public sealed class SubWeaponChangeSortWindow : WeaponSortWindowBase;
