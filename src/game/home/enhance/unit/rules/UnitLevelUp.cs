/*
 * Raises a unit to the level set in Level. Cost, IsAllowed and After are worked out from it at
 * each read. Apply reads it again when the answer arrives, so it must not change while a request
 * is under way.
 */
namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>A unit, and the level that it is to reach.</summary>
public sealed class UnitLevelUp(UserUnitData unit) : UnitEnhancement(unit)
{
    /// <summary>
    /// At 59 of 60 it starts at 60; at 60 of 60 it stays at 60, and HasNextStep is false.
    /// </summary>
    public int Level { get; set; } = Math.Min(unit.level + 1, EnhancementRules.MaxLevelOf(unit));

    public override Cost Cost => Prices.UnitBuildup(Unit.unit_id, Unit.level, Level);
    public override bool IsAllowed => EnhancementRules.CanBuildUp(Unit, Level);
    public override bool HasNextStep => Unit.level < EnhancementRules.MaxLevelOf(Unit);

    public override ApiCall CreateRequest() => UnitApiClient.ExecuteUnitBuildup(
        new() { base_user_unit_id = Unit.user_unit_id, level = Level },
        answer => Commit(answer.soul, answer.release_unit_story_list?.Select(story => story.unit_story_id)));

    protected override void Apply(UserUnitData record) => record.level = Level;
}
