namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>The faces of a stage's enemies.</summary>
public sealed class BigBattleStageInfoEnemyDisplay : ComponentBase
{
    private const int IconSize = 90;

    [Authored] private Grid UnitGrid { get; set; } = null!;
    [Authored] private int IconDepth { get; set; }

    public void Setup(int stageId)
    {
        var enemies = MasterData.BigBattleStageInfoEnemy.Values.Where(row => row.big_battle_stage_id == stageId);
        foreach (var enemy in enemies.OrderBy(row => row.sort_order))
            ObjectFactory.Icon.Create<EnemyIcon>(UnitGrid.SceneObject)!.Setup(MasterData.Enemy[enemy.enemy_id], IconSize, IconDepth);
        UnitGrid.LayOut();
    }

    public void Release()
    {
        foreach (var icon in UnitGrid.SceneObject.Children.ToArray()) icon.Destroy();
    }
}
