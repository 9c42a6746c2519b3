/*
 * Puts abilities onto a row of prepared lines. Fill takes plain abilities from the top down, while
 * FillSlots keeps each one on the line of its slot and decides what an unused slot shows. Both
 * build on SetDisplayData, which writes the text and shows or hides the line, and on ShowOnly,
 * which leaves one of three signs visible.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>One line of abilities: a text, or the sign for none, for one by chance, or for a slot that can inherit one.</summary>
public sealed partial class AbilityDisplayData
{
    [Authored] public Label? ExplanationLabel { get; set; }
    [Authored] public SceneObject? DisplayObj { get; set; }
    [Authored] public SceneObject? AbilityObj { get; set; }
    [Authored] public SceneObject? EmptyAbilityObj { get; set; }
    [Authored] public SceneObject? RandomAbilityObj { get; set; }
    [Authored] public SceneObject? InheritableObj { get; set; }

    /// <summary>Writes one text on each line, as far as there are texts, and hides the other lines.</summary>
    public static int Fill(IReadOnlyList<AbilityDisplayData> lines, IEnumerable<MasterAbilityData?>? abilities)
    {
        // Stops at the first missing or empty text: "A", "", "B" gives one. The returned count may
        // exceed the number of lines.
        var texts = (abilities ?? []).Select(ability => ability?.explanation).TakeWhile(text => !string.IsNullOrEmpty(text)).ToList();
        for (var i = 0; i < lines.Count; i++)
        {
            // Comes before SetDisplayData because it can switch the label on; the other way round,
            // an unused line without a DisplayObj would have its label shown again.
            lines[i].SetDisplayRandomAbility(false);
            lines[i].SetDisplayData(texts.ElementAtOrDefault(i), i < texts.Count);
        }
        return texts.Count;
    }

    /// <summary>
    /// Shows abilities on the lines of their slots. Slots that a weapon hasn't are hidden, and so are the empty ones of a weapon that can't
    /// inherit; without any slots all lines are.
    /// </summary>
    public static void FillSlots(IReadOnlyList<AbilityDisplayData> lines, ClientAbilitySlotData? slots,
        Func<MasterAbilityData, Colour>? colourOf = null)
    {
        var (abilities, next) = (slots?.AbilityList ?? [], 0);
        var isOpen = slots is not null && slots.CheckInheritanceOwner();
        var isWeapon = slots is { AbilityOwner: ClientAbilitySlotData.OwnerType.WEAPON };
        // Only an owner that can inherit is looked up, for the slots of its rarity, so its id must
        // be in the weapon table.
        var slotCount = isOpen && lines.Count > 1
            ? MasterData.Rarity[MasterData.Weapon[slots!.OwnerId].rarity_id].main_weapon_ability_slot : lines.Count;
        foreach (var (index, line) in lines.Index())
        {
            // Slot numbers start at 1. A single line takes the first ability whatever its slot.
            var isUsed = next < abilities.Count && (lines.Count == 1 || slots!.UseSlotList?.Contains(index + 1) == true);
            if (isUsed)
            {
                var ability = abilities[next++];
                line.SetDisplayRandomAbility(false);
                line.SetDisplayData(ability.explanation, ability.explanation.Length > 0);
                if (colourOf is not null && line.ExplanationLabel.Exists()) line.ExplanationLabel.Colour = colourOf(ability);
                continue;
            }
            var isInheritable = isOpen && index < slotCount;
            // The first line of a weapon stays, with the sign for none, even when the weapon can't
            // inherit.
            line.SetDisplayData("", isInheritable || (isWeapon && index == 0));
            if (isInheritable) line.DisplayInheritableObject();
            else line.DisplayEmptyAbilityObject();
        }
    }

    public void SetLabelText(string? text) => ExplanationLabel.Write(text);

    public void SetDisplayState(bool isActive)
    {
        if (ExplanationLabel.Exists()) (DisplayObj.Exists() ? DisplayObj : ExplanationLabel.SceneObject).SetActive(isActive);
    }

    public void SetDisplayData(string? text, bool isActive)
    {
        SetLabelText(text);
        SetDisplayState(isActive);
    }

    public void SetDisplayAbility(bool isDisplay)
    {
        if (!AbilityObj.Exists() || !EmptyAbilityObj.Exists()) return;
        AbilityObj.SetActive(isDisplay);
        EmptyAbilityObj.SetActive(!isDisplay);
    }

    public bool IsNullCheckAbilityObject() => !RandomAbilityObj.Exists() || !ExplanationLabel.Exists() || !InheritableObj.Exists();
    public void DisplayEmptyAbilityObject() => SetDisplayAbility(false);
    public void SetDisplayRandomAbility(bool isRandom) =>
        ShowOnly(isRandom || !ExplanationLabel.Exists() ? RandomAbilityObj : ExplanationLabel.SceneObject);
    public void DisplayInheritableObject() => ShowOnly(InheritableObj);

    private void ShowOnly(SceneObject? shown)
    {
        if (IsNullCheckAbilityObject()) return;
        // Brings back the side that DisplayEmptyAbilityObject may have hidden on an earlier fill.
        SetDisplayAbility(true);
        foreach (var sign in (SceneObject[])[RandomAbilityObj!, ExplanationLabel!.SceneObject, InheritableObj!])
            sign.SetActive(sign == shown);
    }
}
