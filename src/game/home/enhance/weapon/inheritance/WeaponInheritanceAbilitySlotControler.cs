/*
 * Spreads a weapon's slots over fixed lines, shows those of the wanted class and keeps at most one
 * of them selected. SetAbilitySrotData comes first: it resets the lines, leaves them hidden and
 * sorts the used ones into a main and a sub list. SetDisplayType then makes lines visible from
 * those lists. Each line reports its button to OnClickSelectButton, which updates the selection,
 * recolours the lines and tells selectUpdateAction.
 */
namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>Lets the player pick one of a weapon's slots with the buttons on their lines. At present only a gallery shows it.</summary>
public sealed partial class WeaponInheritanceAbilitySlotControler : ComponentBase
{
    public enum DisplayType { ALL = 0, MAIN = 1, SUB = 2, NONE = 3 }

    private readonly List<WeaponInheritanceAbilitySlot> mainSlotList = [], subSlotList = [];

    /// <summary>Whether empty main slots are shown too.</summary>
    [Authored] public bool IsAllSlotDisplay { get; set; } = true;
    [Authored] private Grid AbilitySlotGrid { get; set; } = null!;
    [Authored] private WeaponInheritanceAbilitySlot[] SlotList { get; set; } = [];

    public WeaponInheritanceAbilitySlot? SelectAbilitySlot { get; set; }
    public Action? selectUpdateAction { get; set; }

    public void SetAbilitySrotData(WeaponAbilitySlotData? data)
    {
        ResetDisplay();
        foreach (var entry in data is null ? [] : data.main.Concat(data.sub))
        {
            var lines = entry.main_flag ? mainSlotList : subSlotList;
            // The number of lines already taken in the class serves as the place, so the main
            // entries go to widgets 0, 1 and 3 and the first sub entry to widget 2. An entry
            // without a widget isn't added, so the count stays put and later ones of its class are
            // left out too.
            if (SlotList.ElementAtOrDefault(WeaponAbilitySlotData.PositionOf(entry.main_flag, lines.Count))
                is not WeaponInheritanceAbilitySlot line)
                continue;
            lines.Add(line);
            line.SetAbility(entry);
        }
    }

    public void SetDisplayType(DisplayType type,
        Action<List<WeaponInheritanceAbilitySlot>, List<WeaponInheritanceAbilitySlot>>? callback = null)
    {
        // IsAllSlotDisplay only filters main slots. Empty sub slots are shown whenever their class
        // is, and NONE matches neither class.
        var mains = mainSlotList.FindAll(line => type is DisplayType.ALL or DisplayType.MAIN && (IsAllSlotDisplay || line.AbilityId != 0));
        foreach (var line in SlotList)
            line.IsActive = mains.Contains(line) || (type is DisplayType.ALL or DisplayType.SUB && subSlotList.Contains(line));
        // Only the first of the main slots bears their sign.
        foreach (var (index, line) in mains.Index()) line.SetIconActive(index == 0);
        AbilitySlotGrid.LayOut();
        // The callback gets the full lists, including main lines that were just hidden for being
        // empty.
        callback?.Invoke(mainSlotList, subSlotList);
    }

    public void ResetDisplay()
    {
        SelectAbilitySlot = null;
        mainSlotList.Clear();
        subSlotList.Clear();
        foreach (var line in SlotList)
        {
            line.SetAbility(null);
            line.SetSelectButton(false);
            line.SetSelectButtonAction(OnClickSelectButton);
            line.IsActive = false;
        }
    }

    /// <summary>A second tap takes the selection back.</summary>
    public void OnClickSelectButton(WeaponInheritanceAbilitySlot slot)
    {
        // With line A selected, a tap on B moves the selection to B, and a second tap on B makes
        // it null. The loop below then turns off the buttons of the lines that aren't selected.
        SelectAbilitySlot = slot == SelectAbilitySlot ? null : slot;
        foreach (var line in SlotList) line.SetSelectButton(line == SelectAbilitySlot);
        selectUpdateAction?.Invoke();
    }
}
