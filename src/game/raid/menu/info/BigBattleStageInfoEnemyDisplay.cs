/*
 * Makes an icon with a name for each enemy row of the stage, in sort_order, and lays them out in a
 * grid. Setup adds to what the grid holds, so Release comes before the next Setup.
 */
namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>The faces of a stage's enemies, with their names.</summary>
public sealed class BigBattleStageInfoEnemyDisplay : ComponentBase
{
    private const int IconSize = 90;

    [Authored] private Grid UnitGrid { get; set; } = null!;
    [Authored] private int IconDepth { get; set; }
    [Authored] private SceneObject NameBase { get; set; } = null!;

    public void Setup(int stageId)
    {
        var enemies = MasterData.BigBattleStageInfoEnemy.Values.Where(row => row.big_battle_stage_id == stageId);
        foreach (var enemy in enemies.OrderBy(row => row.sort_order).Select(row => MasterData.Enemy[row.enemy_id]))
        {
            var icon = ObjectFactory.Icon.Create<EnemyIcon>(UnitGrid.SceneObject)!;
            icon.Setup(enemy, IconSize, IconDepth);
            // The label is a child of its icon, so Release removes it along with the icon.
            Util.Instantiate<Label>(NameBase, icon.SceneObject, NameBase.Transform.LocalPosition).Text = enemy.name;
        }
        UnitGrid.LayOut();
    }

    public void Release()
    {
        // Copied to an array first, because destroying children can change the collection being
        // walked.
        foreach (var icon in UnitGrid.SceneObject.Children.ToArray()) icon.Destroy();
    }
}
