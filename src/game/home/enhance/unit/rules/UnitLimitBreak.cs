/*
 * Describes a unit's next limit break and carries it out. The step is fixed when the operation is
 * made, and is null at the highest level. A successful answer stores the material amounts, and
 * Commit then writes the new level and the soul.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A unit's step to its next limit-break level.</summary>
public sealed class UnitLimitBreak(UserUnitData unit) : UnitEnhancement(unit)
{
    /// <summary>
    /// Made for a unit at level 2 with the step to 3, IsAllowed compares 3 with 2 + 1; after the
    /// success it compares 3 with 3 + 1 and gives false.
    /// </summary>
    private readonly MasterUnitLimitBreakData? step =
        unit.limit_break_level < OnyrConst.Unit.LimitBreak.MaxLimitBreakLevel ? EnhancementRules.NextLimitBreak(unit) : null;

    /// <summary>
    /// UnitLimitBreakProduction asks for these through a new operation on the copy from before, as
    /// the player's record has by then passed the step.
    /// </summary>
    public MasterUnitLimitBreakItemData[] Items => step is null ? [] : MasterData.CreateUnitLimitBreakItems(step.unit_limit_break_id);

    public override Cost Cost => Prices.UnitLimitBreak(Unit);

    /// <summary>False once it has been done: the step then lies behind the unit.</summary>
    public override bool IsAllowed => step?.limit_break_level == Unit.limit_break_level + 1;
    public override bool HasNextStep => step is not null;

    /// <summary>
    /// Needs HasNextStep to be true, since the step's level is read at once.
    /// </summary>
    public override ApiCall CreateRequest() => UnitApiClient.ExecuteUnitLimitBreak(
        new() { base_user_unit_id = Unit.user_unit_id, limit_break_level = step!.limit_break_level }, answer =>
        {
            Enhancement.KeepMaterials(answer.material_item_list?.Select(item => (item.material_item_id, item.amount)));
            Commit(answer.soul);
        });

    protected override void Apply(UserUnitData record) => record.limit_break_level = step!.limit_break_level;
}
