/*
 * Lets a tree choose the owner's target anew, or clear an enemy's hate. The searches are left to
 * the owner's targeting or its controller, and other tasks see the outcome through Target. Tasks
 * built on CharacterTask<TOwner> succeed even when nobody was found, so a tree has to ask
 * HasTarget afterwards; SearchFieldEnemy reports it by itself.
 */
namespace ONYR.UI.Utility.Battle.AI.Actions;

/// <summary>The ordinary search. An enemy may look with another of the generator's patterns than its own.</summary>
public sealed class SearchTarget : CharacterTask<BattleCharacterController>
{
    [Authored, EnemyTargetingSettingPatternType] public int enemyPatternIndex { get; set; }
    [Authored] public bool enableTargetingPattern { get; set; }

    protected override void Act(BattleCharacterController owner)
    {
        // The finder keeps its Setting between searches, so an enemy's is written before each one:
        // with the flag off, its own setting comes back after a borrowed pattern. An index without
        // a pattern leaves the current setting in place.
        if (owner is BattlePlayerController ally) ally.SetupTargeting();
        else if (owner is BattleEnemyController { EnemyTargeting: { } finder } enemy)
            finder.Setting = enableTargetingPattern
                ? BattleCharacterGenerator.Instance.GetEnemyTargetingSetting(enemyPatternIndex) ?? finder.Setting
                : enemy.TargetingSetting;
        owner.Targeting?.Search();
    }
}

public sealed class SearchTargetLowestHate : CharacterTask<BattleEnemyController>
{
    protected override void Act(BattleEnemyController owner) => owner.EnemyTargeting?.SearchTargetLowestHate();
}

public sealed class SearchTargetWeapon : CharacterTask<BattleEnemyController>
{
    [Authored] public int[] weaponTypeIds { get; set; } = [];

    protected override void Act(BattleEnemyController owner) => owner.EnemyTargeting?.SearchTargetWeapon(weaponTypeIds);
}

/// <summary>An ally's search of the whole field; fails when no enemy is left.</summary>
public sealed class SearchFieldEnemy : CharacterTask
{
    protected override TreeStatus Act()
    {
        if (Owner is not BattlePlayerController ally) return Failure;
        ally.SetupTargeting();
        Controller.SearchFieldEnemy();
        // Target is read from the owner again here, so it shows what the search has just left
        // there.
        return StatusOf(Target.Exists());
    }
}

public sealed class ResetHate : CharacterTask<BattleEnemyController>
{
    protected override void Act(BattleEnemyController owner) => owner.EnemyParameter.ResetHate();
}
