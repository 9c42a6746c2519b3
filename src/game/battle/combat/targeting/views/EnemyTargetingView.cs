/*
 * Supplies the enemy's shapes and colours to TargetingViewBase, which turns the view and decides
 * when a mesh is rebuilt. Setup stores the enemy, paints both meshes and lets the base build them.
 * From then on Frame switches between the two meshes by the enemy's discovery state, while an
 * attack only replaces the shape of the discovery mesh.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Shows an enemy's cone of view, or its circle once it has noticed somebody. At present only a gallery shows it.</summary>
public sealed class EnemyTargetingView : TargetingViewBase
{
    private BattleEnemyController enemy = null!;

    [Authored] public EnemyTargetingViewColor DefaultTargetingViewColor { get; set; } = new();
    [Authored] private EnemyTargetingViewSetting targetingViewSetting { get; set; } = null!;

    public void Setup(BattleEnemyController enemy, EnemyTargetingViewColor viewColor)
    {
        this.enemy = enemy;
        targetingViewSetting.undiscoveryMesh.Color = viewColor.undiscoveryColor;
        targetingViewSetting.discoveryMesh.Color = viewColor.discoveryColor;
        // Comes last because the base builds the mesh at once, and that reads the enemy field.
        Setup(enemy);
    }

    protected override void Frame()
    {
        base.Frame();
        if (!enemy.Exists()) return;
        // A missing EnemyTargeting counts as not discovered, so one mesh is switched on and the
        // other off.
        var isDiscovery = enemy.EnemyTargeting is { IsDiscovery: true };
        targetingViewSetting.discoveryMesh.SceneObject.SetActive(isDiscovery);
        targetingViewSetting.undiscoveryMesh.SceneObject.SetActive(!isDiscovery);
    }

    protected override void SetTargetingViewMesh()
    {
        targetingViewSetting.undiscoveryMesh.CreateMesh(enemy.TargetingSetting.undiscoveryAngle, enemy.TargetingSetting.undiscoveryRadius);
        targetingViewSetting.discoveryMesh.CreateMesh(FullCircle, enemy.TargetingSetting.discoveryRadius);
    }

    protected override void SetAttackTargetingViewMesh()
    {
        // Without a setting, or without a pattern for its index, the circle built before stays.
        if (!currAttackSetting.Exists()) return;
        var index = currAttackSetting.EnemyAttackTargetingSettingPatternTypeIndex;
        if (BattleCharacterGenerator.Instance.GetEnemyAttackTargetingSetting(index) is { } pattern)
            targetingViewSetting.discoveryMesh.CreateMesh(FullCircle, pattern.radius);
    }
}

public sealed class EnemyTargetingViewColor
{
    [Authored] public Colour undiscoveryColor { get; set; } = Colour.White;
    [Authored] public Colour discoveryColor { get; set; } = Colour.White;
}

public sealed class EnemyTargetingViewSetting
{
    [Authored] public CircleMeshRenderer undiscoveryMesh { get; set; } = null!;
    [Authored] public CircleMeshRenderer discoveryMesh { get; set; } = null!;
}
