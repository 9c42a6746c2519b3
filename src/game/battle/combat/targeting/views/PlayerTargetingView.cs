/*
 * Supplies a unit's three meshes to TargetingViewBase, which turns the view and chooses between
 * the normal and the attack shape. Both shape methods end in Build, which takes the radii from its
 * caller but the angles from the unit's own setting. An attack therefore changes how far the
 * fields reach, not how wide they open.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Shows a unit's three fields of view. At present only a gallery shows it.</summary>
public sealed class PlayerTargetingView : TargetingViewBase
{
    private BattlePlayerController player = null!;

    [Authored] public PlayerTargetingViewColor DefaultTargetingViewColor { get; set; } = new();
    [Authored] private PlayerTargetingViewSetting targetingViewSetting { get; set; } = null!;

    public void Setup(BattlePlayerController player, PlayerTargetingViewColor viewColor)
    {
        this.player = player;
        targetingViewSetting.centralMesh.Color = viewColor.centralColor;
        targetingViewSetting.peripheralMesh.Color = viewColor.peripheralColor;
        targetingViewSetting.doggyMesh.Color = viewColor.doggylColor;
        // Comes last because the base builds the meshes at once, and that reads the player field.
        Setup(player);
    }

    protected override void SetTargetingViewMesh() =>
        Build(player.TargetingSetting.centralRadius, player.TargetingSetting.peripheralRadius, player.TargetingSetting.doggyRadius);

    protected override void SetAttackTargetingViewMesh()
    {
        // Without a setting, or without a pattern for its index, the three meshes keep the shape
        // built before.
        if (!currAttackSetting.Exists()) return;
        var index = currAttackSetting.PlayerAttackTargetingSettingPatternTypeIndex;
        if (BattleCharacterGenerator.Instance.GetPlayerAttackTargetingSetting(index) is { } pattern)
            Build(pattern.centralRadius, pattern.peripheralRadius, pattern.doggyRadius);
    }

    /// <summary>
    /// With a central angle of 60, an attack radius of 8 in place of 5 gives a longer sector that
    /// is still 60 degrees wide.
    /// </summary>
    private void Build(float central, float peripheral, float doggy)
    {
        targetingViewSetting.centralMesh.CreateMesh(player.TargetingSetting.centralAngle, central);
        targetingViewSetting.peripheralMesh.CreateMesh(player.TargetingSetting.peripheralAngle, peripheral);
        // This field has no angle of its own: it covers the whole circle.
        targetingViewSetting.doggyMesh.CreateMesh(FullCircle, doggy);
    }
}

public sealed class PlayerTargetingViewColor
{
    [Authored] public Colour centralColor { get; set; } = Colour.White;
    [Authored] public Colour peripheralColor { get; set; } = Colour.White;
    [Authored] public Colour doggylColor { get; set; } = Colour.White;
}

public sealed class PlayerTargetingViewSetting
{
    [Authored] public CircleMeshRenderer centralMesh { get; set; } = null!;
    [Authored] public CircleMeshRenderer peripheralMesh { get; set; } = null!;
    [Authored] public CircleMeshRenderer doggyMesh { get; set; } = null!;
}
