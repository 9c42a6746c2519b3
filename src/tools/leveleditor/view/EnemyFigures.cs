/*
 * Keeps a copy of the right skeletal figure on each enemy model of the edited stage. Frame calls
 * Follow when the stage or its version has changed, and turns the figures to the camera each time.
 * Follow removes outdated figures and adds missing ones; if a figure is not loaded yet, it starts
 * Load and stops, and a later frame takes up the work again.
 */
namespace ONYR.Tool.LevelEditor;

/// <summary>Stands each enemy's own figure on its model. A figure is loaded once, and then copied.</summary>
public sealed class EnemyFigures : ComponentBase
{
    /// <summary>None for a figure that could not be made.</summary>
    private readonly Dictionary<int, SkeletalCharacterController?> originals = [];

    private readonly Dictionary<EnemyModel, (int EnemyId, SkeletalCharacterController Figure)> standing = [];
    /// <summary>
    /// Set only when Follow gets to its end, so an interrupted pass is repeated.
    /// </summary>
    private (StageEditing?, int) shown;

    [Authored] public EditorWindow Window { get; set; } = null!;

    protected override void Frame()
    {
        if (Window.Editing is { } editing && shown != (editing, editing.Version) && !IsRunning(nameof(Load))) Follow(editing);
        foreach (var (_, figure) in standing.Values)
            if (figure.Exists()) figure.SkeletonAnimation.Transform.Rotation = Window.View.Eye.Transform.Rotation;
    }

    private void Follow(StageEditing editing)
    {
        foreach (var (model, (enemyId, figure)) in standing)
        {
            // A figure stays only while its model exists and still resolves to the same enemy id.
            if (model.Exists() && editing.Tables.EnemyOf(model.data)?.EnemyId == enemyId) continue;
            if (figure.Exists()) figure.SceneObject.DestroyNow();
            // Removing entries from a Dictionary during its enumeration is allowed in current
            // .NET; adding them would not be.
            standing.Remove(model);
        }
        foreach (var model in editing.Tree.Elements.OfType<EnemyModel>().Where(model => !standing.ContainsKey(model)))
        {
            if (editing.Tables.EnemyOf(model.data)?.EnemyId is not { } enemyId || !MasterData.Enemy.ContainsKey(enemyId)) continue;
            if (!originals.TryGetValue(enemyId, out var original))
            {
                StartRoutine(Load(enemyId), nameof(Load));
                // Leaves shown as it was, so Frame calls again after the load. Three new enemy ids
                // thus load one after another.
                return;
            }
            if (original.Exists()) standing[model] = (enemyId, Stand(original, model));
        }
        shown = (editing, editing.Version);
    }

    private IEnumerator Load(int enemyId)
    {
        // Entered before the load, so an id whose figure never arrives counts as tried and is not
        // loaded again and again.
        originals[enemyId] = null;
        yield return SkeletalCharacterGenerator.Instance.CreateEnemyCharaAsync(enemyId, SceneObject, "", made =>
        {
            // The animator would choose animations of its own.
            if (made.Animator.Exists()) made.Animator.Enabled = false;
            (originals[enemyId], made.IsActive) = (made, false);
        }, BattleCharacterGenerator.NoCreateId);
    }

    private SkeletalCharacterController Stand(SkeletalCharacterController original, EnemyModel model)
    {
        var figure = original.SceneObject.Instantiate(model.SceneObject).GetComponent<SkeletalCharacterController>()!;
        // The original is kept inactive as a pattern, so its copy has to be switched on.
        figure.IsActive = true;
        // To the left and towards the camera.
        figure.CurrAngle = new(-0.7f, -0.7f);
        figure.PlayWithAngleTypeFromName(original.AnimNameList[0], force: true);
        // The &= only switches off: a renderer that the figure itself keeps disabled stays so,
        // even on a visible model.
        foreach (var renderer in figure.GetComponentsInChildren<Renderer>()) renderer.Enabled &= !Window.View.IsHidden(model);
        return figure;
    }
}
