/*
 * Connects the sort windows to whoever opens them. The opener fills in a parameter with the
 * present setting and a callback; when the window becomes active, it passes these to its
 * SortWindowController, which does the rest until the window is left. Report hides from the
 * controller that units and weapons have callbacks of different shapes.
 */
namespace ONYR.UI.Scenes.Myroom.Sort;

public abstract class SortWindowParameter : WindowParameterBase
{
    protected SortWindowParameter() => disableBackKey = false;

    public BattleType battleType { get; set; } = BattleType.ATTACKER;
    public UserSortSettingData sortSettingData { get; set; } = new();

    /// <summary>
    /// Takes the full choice; each subclass passes on what its callback has room for.
    /// </summary>
    internal abstract void Report(SortChoice choice);
}

public class UnitSortWindowParameterBase : SortWindowParameter
{
    public Action<SortWeaponTypeFlag, SortKind, ArrangementKind>? onUpdateSortSettings { get; set; }

    /// <summary>
    /// The attributes are dropped here, as the unit callback has no place for them.
    /// </summary>
    internal override void Report(SortChoice choice) => onUpdateSortSettings?.Invoke(choice.Types, choice.Kind, choice.Arrangement);
}

public class WeaponSortWindowParameterBase : SortWindowParameter
{
    public Action<SortWeaponTypeFlag, SortAttributeFlag, SortKind, ArrangementKind>? onUpdateSortSettings { get; set; }

    internal override void Report(SortChoice choice) =>
        onUpdateSortSettings?.Invoke(choice.Types, choice.Attributes, choice.Kind, choice.Arrangement);
}

/// <summary>Where the player chooses a list's order and filter.</summary>
public abstract class SortWindowBase : WindowBase
{
    [Authored] private SortWindowController WindowCtrl { get; set; } = null!;

    /// <summary>Once the window has closed, says why its choice was refused, and has it opened again.</summary>
    public static IEnumerator AskAgain(string text, Action open)
    {
        // Waits for transitions both before and after the message, so that neither the dialog nor
        // the reopened window starts during one.
        yield return null;
        yield return NavigationHelper.WaitAllTransition();
        yield return Dialogs.TellAsync(text);
        yield return NavigationHelper.WaitAllTransition();
        open();
    }

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // Any parameter that is not a SortWindowParameter fails at this cast.
        var asked = (SortWindowParameter)parameter!;
        WindowCtrl.Setup(asked.battleType, asked.sortSettingData, asked.Report);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        // Drops the callback, so the inactive window no longer holds on to its opener.
        WindowCtrl.Release();
        return null;
    }
}

/// <summary>
/// The windows below add nothing to their bases; they exist as types so that GoToWindow can name
/// one.
/// </summary>
public abstract class UnitSortWindowBase : SortWindowBase;
public sealed class UnitSortWindow : UnitSortWindowBase;
public sealed class SubUnitChangeSortWindow : UnitSortWindowBase;

public abstract class WeaponSortWindowBase : SortWindowBase;
public sealed class WeaponSortWindow : WeaponSortWindowBase;
public sealed class MainWeaponChangeSortWindow : WeaponSortWindowBase;
public sealed class SubWeaponChangeSortWindow : WeaponSortWindowBase;
