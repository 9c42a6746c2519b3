namespace ONYR.UI.Scenes.Tools.BattleBurdenView;

/// <summary>Shows and hides the load test's scenery.</summary>
public sealed class BattleBurdenBackgroundView : ComponentBase
{
    [Authored] private SceneObject backgroundObjRoot { get; set; } = null!;

    /// <summary>The package of the ground that is put below the root.</summary>
    [Authored] private string GroundName { get; set; } = "";

    protected override void Started() => StartRoutine(ToolAssets.Load<SceneObject>(GroundName, ground =>
    {
        if (ground.Exists()) ground.Instantiate(backgroundObjRoot);
    }));

    [Callable] public void ChangeViewBackgroundObj() => backgroundObjRoot.SetActive(!backgroundObjRoot.ActiveSelf);
}
