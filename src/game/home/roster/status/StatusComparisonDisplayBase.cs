/*
 * Holds the base figures of a slot and writes the labels that compare them with something else. A
 * derived class resets the figures with InitBaseData, sets them, and then writes the before side;
 * the compare side is coloured against the stored figures, so it is right only after that. Values
 * and level share one path through Write, abilities another through ShowAbilities, which also
 * depends on whether the slot is a main one. EquipRemove shows the slot as about to be emptied,
 * which is a comparison with nothing.
 */
namespace ONYR.UI.Scenes.Myroom;

/// <summary>What is in a slot beside what could take its place, coloured by what would rise, fall, come and go.</summary>
public abstract class StatusComparisonDisplayBase : ComponentBase
{
    /// <summary>
    /// The numbers serve as indexes: the first four into StatusLabel, whose indexer has the same
    /// order, and the first five, LEVEL included, into the tween list. Reordering them would put
    /// values on the wrong labels.
    /// </summary>
    public enum StatusType { HP, OFFENSE, DEFENSE, SPECIAL, LEVEL, COUNT }

    protected int baseLevel, baseLimitBreakLevel;
    protected ClientDeckData.BasicStatus baseStatus = new();
    protected ClientAbilitySlotData? beforeAbility;
    protected bool isMainEquip = true;

    [Authored] private LevelDisplayData BeforeLevelLabel { get; set; } = new();
    [Authored] private LevelDisplayData CompareLevelLabel { get; set; } = new();
    [Authored] private StatusLabel BeforeStatusLabel { get; set; } = new();
    [Authored] private StatusLabel CompareStatusLabel { get; set; } = new();
    [Authored] private List<AbilityDisplayData> BeforeAbilityDisplayList { get; set; } = [];
    [Authored] private List<AbilityDisplayData> AfterAbilityDisplayList { get; set; } = [];

    /// <summary>Hidden until a candidate is chosen; shown only while the slot holds something; hidden while it is to be emptied.</summary>
    [Authored] protected List<SceneObject> InitDisableObjectList { get; private set; } = [];
    [Authored] protected List<SceneObject> EquipStateChangeObjectList { get; private set; } = [];
    [Authored] private List<SceneObject> RemoveDisableObjectList { get; set; } = [];

    [Authored] private Colour PlusColor { get; set; } = new(1, 0, 0);
    [Authored] private Colour MinusColor { get; set; } = new(0, 0, 1);
    [Authored] protected Colour EqualColor { get; private set; } = new(0, 0, 0);
    [Authored] private Colour RemoveAbilityColor { get; set; } = new(1, 0, 0);
    [Authored] private Colour AddAbilityColor { get; set; } = new(0, 0, 1);
    [Authored] private Colour NormalAbilityColor { get; set; } = new(0, 0, 0);
    [Authored] private SceneObject? PromptSelectObj { get; set; }
    [Authored] private SceneObject? EmptyEquipObj { get; set; }
    [Authored] private SceneObject? RemoveEquipObj { get; set; }

    /// <summary>
    /// LEVEL is left out because it is not part of BasicStatus; callers that need it append it.
    /// </summary>
    protected static IEnumerable<StatusType> Values => [StatusType.HP, StatusType.OFFENSE, StatusType.DEFENSE, StatusType.SPECIAL];

    /// <summary>
    /// LEVEL falls to 0 here. CompareStatus relies on that: it gets 0 on both sides and so reports
    /// the level as unchanged.
    /// </summary>
    public static int GetStatusValueByType(ClientDeckData.BasicStatus status, StatusType type) => type switch
    {
        StatusType.HP => status.Hp,
        StatusType.OFFENSE => status.Offense,
        StatusType.DEFENSE => status.Defense,
        StatusType.SPECIAL => status.Special,
        _ => 0,
    };

    public static void SetObjectListDisplayState(List<SceneObject>? objList, bool isActive) =>
        objList?.ForEach(each => each.SetShown(isActive));

    /// <summary>
    /// This leaves isMainEquip alone, so it can run after the kind of slot has been set.
    /// </summary>
    public void InitBaseData() => (baseLevel, baseLimitBreakLevel, baseStatus, beforeAbility) = (0, 0, new(), null);

    public void SetBeforeStatusLabel(StatusType statusType, int status, Colour color) =>
        Write(BeforeStatusLabel, BeforeLevelLabel, statusType, status, color);

    public void SetCompareStatusLabel(StatusType statusType, int compareStatus)
    {
        // Against a base of 120, a value of 150 gets PlusColor, 90 gets MinusColor and 120 gets
        // EqualColor. The level has its own base, since GetStatusValueByType knows none.
        var before = statusType == StatusType.LEVEL ? baseLevel : GetStatusValueByType(baseStatus, statusType);
        Write(CompareStatusLabel, CompareLevelLabel, statusType, compareStatus, compareStatus > before ? PlusColor
            : compareStatus < before ? MinusColor : EqualColor);
    }

    /// <summary>Tells for each value whether it stays the same. The level always counts as the same.</summary>
    public void CompareStatus(Action<StatusType, bool>? callBack, ClientDeckData.BasicStatus compareStatus)
    {
        foreach (var type in Values.Append(StatusType.LEVEL))
            callBack?.Invoke(type, GetStatusValueByType(baseStatus, type) == GetStatusValueByType(compareStatus, type));
    }

    public void SetCompareAbilityDisplay(ClientAbilitySlotData? afterAbility)
    {
        // Abilities are matched by ability_id alone. If the slot holds 1 and 2 and the candidate
        // brings 2 and 3, then 1 gets RemoveAbilityColor, 3 gets AddAbilityColor, and 2 is normal
        // on both sides. Null slots contain nothing, so everything on the other side counts as a
        // change.
        ShowAbilities(BeforeAbilityDisplayList, beforeAbility, ability =>
            Has(afterAbility, ability) ? NormalAbilityColor : RemoveAbilityColor);
        ShowAbilities(AfterAbilityDisplayList, afterAbility, ability => Has(beforeAbility, ability) ? NormalAbilityColor : AddAbilityColor);

        static bool Has(ClientAbilitySlotData? slots, MasterAbilityData ability) =>
            slots?.AbilityList?.Exists(own => own.ability_id == ability.ability_id) == true;
    }

    /// <summary>
    /// With false only the objects are switched back; the compare labels keep their zeros until a
    /// candidate is compared again.
    /// </summary>
    public void EquipRemove(bool isRemove)
    {
        if (isRemove) CompareWithNothing();
        SetObjectListDisplayState(RemoveDisableObjectList, !isRemove);
        SetActiveRemoveEquip(isRemove);
    }

    public void SetActivePromptSelect(bool isActive) => PromptSelectObj.SetShown(isActive);
    public void SetActiveEmptyEquip(bool isActive) => EmptyEquipObj.SetShown(isActive);
    public void SetActiveRemoveEquip(bool isActive) => RemoveEquipObj.SetShown(isActive);
    public void ReleaseStatusComparisonDisplay() => beforeAbility = null;

    protected void CompareWithNothing()
    {
        // Zero turns whatever the slot gives into a loss: a base of 120 makes the 0 appear in
        // MinusColor, while a base of 0 leaves it in EqualColor.
        foreach (var type in Values.Append(StatusType.LEVEL)) SetCompareStatusLabel(type, 0);
        SetCompareAbilityDisplay(null);
    }

    protected void ShowAbilitiesBefore() => ShowAbilities(BeforeAbilityDisplayList, beforeAbility, _ => NormalAbilityColor);

    /// <summary>A sub slot passes on one ability, so it has one line.</summary>
    private void ShowAbilities(List<AbilityDisplayData> lines, ClientAbilitySlotData? slots, Func<MasterAbilityData, Colour> colourOf)
    {
        // With three lines a main slot uses all three and a sub slot only the first. Math.Min
        // keeps the ranges valid when the template has no lines.
        var used = isMainEquip ? lines.Count : Math.Min(1, lines.Count);
        AbilityDisplayData.FillSlots(lines[..used], slots, colourOf);
        // The unused lines are passed on with null slots, not skipped, or they would keep what an
        // earlier main slot wrote there.
        AbilityDisplayData.FillSlots(lines[used..], null);
    }

    private static void Write(StatusLabel values, LevelDisplayData level, StatusType type, int value, Colour color)
    {
        // The level has a label group of its own, the other kinds go by index. A label that the
        // template lacks fails the pattern and is passed over.
        if ((type == StatusType.LEVEL ? level.LevelLabel : values[(int)type]) is Label label)
            (label.Text, label.Colour) = ($"{value}", color);
        if (type != StatusType.LEVEL) return;
        if (level.LevelTitleLabel.Exists()) level.LevelTitleLabel.Colour = color;
        level.ResetLevelTablePosition();
    }
}
