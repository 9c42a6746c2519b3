/*
 * Describes a unit's change into its next form and carries it out. The step is looked up once,
 * when the operation is made; without one, NextForm is null and Items is empty. A successful
 * answer stores the material amounts first, and Commit then writes form, soul and story.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A unit's step to its next form.</summary>
public sealed class UnitArousal(UserUnitData unit) : UnitEnhancement(unit)
{
    private readonly MasterUnitArousalData? step = EnhancementRules.ArousalOf(unit);

    public MasterUnitData? NextForm => step is null ? null : MasterData.Unit[step.after_unit_id];
    public MasterUnitArousalItemData[] Items => step is null ? [] : MasterData.CreateUnitArousalItems(step.unit_arousal_item_group_id);

    public override Cost Cost => Prices.UnitArousal(Unit);
    public override bool IsAllowed => EnhancementRules.CanArouse(Unit);
    public override bool HasNextStep => step is not null;

    public override ApiCall CreateRequest() => UnitApiClient.ExecuteUnitArousal(new() { base_user_unit_id = Unit.user_unit_id }, answer =>
    {
        Enhancement.KeepMaterials(answer.material_item_list?.Select(item => (item.material_item_id, item.amount)));
        // The answer names one story at most; an id of 0 or less gives an empty list.
        Commit(answer.soul, answer.release_unit_story_id > 0 ? [answer.release_unit_story_id] : []);
    });

    /// <summary>
    /// Commit runs this before it reads base_unit_id, so the story is filed under the new form's
    /// base unit.
    /// </summary>
    protected override void Apply(UserUnitData record) => record.unit_id = step!.after_unit_id;
}
