namespace ONYR.UI.Scenes.Tools.SkeletalCharacterViewer;

/// <summary>
/// Puts figures into the viewer's scene: the named units, and every enemy. Figures come from packages, so no scene can hold them.
/// </summary>
public sealed class SkeletalCast : ContentViewer
{
    [Authored] private int[] UnitIds { get; set; } = [];
    [Authored] private SceneObject Root { get; set; } = null!;

    /// <summary>Switched on when all are there.</summary>
    [Authored] private SkeletalCharacterViewer Viewer { get; set; } = null!;

    protected override void Opened() => StartRoutine(Make());

    private IEnumerator Make()
    {
        var generator = SkeletalCharacterGenerator.Instance;
        foreach (var id in UnitIds)
            yield return generator.CreatePlayerCharaAsync(id, Root, "", null, made => Add(made, id, MasterData.Unit[id].name),
                BattleCharacterGenerator.NoCreateId);
        foreach (var (id, enemy) in MasterData.Enemy)
            yield return generator.CreateEnemyCharaAsync(id, Root, "", made => Add(made, id, enemy.name),
                BattleCharacterGenerator.NoCreateId);
        Viewer.Enabled = true;
    }

    private void Add(SkeletalCharacterController made, int id, string name)
    {
        // The animator would choose animations of its own.
        if (made.Animator.Exists()) made.Animator.Enabled = false;
        if (made.ShadowObj.Exists()) made.ShadowObj.SetActive(false);
        made.SceneObject.SetLayer(Root.Layer, isRecursion: true);
        var figure = made.SkeletonAnimation;
        (figure.Name, figure.Transform.Rotation) = ($"{id} {name}", Camera.Main!.Transform.Rotation);
        figure.SceneObject.SetActive(false);
        Viewer.skeletalCharaList.Add(figure);
    }
}
