namespace ONYR.UI.Common.Base;

/// <summary>
/// The base of the game's scenes. A scene writes its hooks; they are called at once, one after the other,
/// and the tasks that they return run afterwards in the same order.
/// </summary>
public abstract partial class SceneBase : NavigationScene
{
    private readonly BackKeyInterrupt backKey;

    protected SceneBase() => backKey = new(this, OnBackKey, () => BackKeyCollisionTargetObj);

    [Authored] public bool IsAutoUnloadAssetBundles { get; set; } = true;

    /// <summary>The change of the day may be announced here.</summary>
    [Authored] public bool IsExecuteDateChange { get; set; }

    /// <summary>If set, the back key works only while a touch would reach this object.</summary>
    [Authored] public SceneObject? BackKeyCollisionTargetObj { get; set; }

    protected abstract Task? OnSceneActive(SceneParameter? parameter);
    protected abstract Task? OnSceneInactive(SceneParameter? parameter);

    /// <summary>Its task runs after all loaders have finished.</summary>
    protected virtual Task? OnSceneActivated(SceneParameter? parameter) => null;
    protected virtual Task? OnSceneInactivated(SceneParameter? parameter) => null;

    /// <summary>Return false to keep the back key from navigating back.</summary>
    protected virtual bool OnBackKey() => true;

    public override Task LoadSceneAsync(SceneParameter? parameter)
    {
        // The common UI stands where the scene does.
        if (CommonUI.Validation()) CommonUI.Instance.Transform.LocalPosition = Transform.LocalPosition;
        backKey.Add();
        var (active, activated) = (OnSceneActive(parameter), OnSceneActivated(parameter));
        DateChangeManager.Instance.IsOpenDateChange = IsExecuteDateChange;
        CommonUI.SetActiveTapEffect(true);
        return Lifecycle.Chain(active, Lifecycle.WaitForLoaders(), activated);
    }

    /// <summary>Called with the parameter of the scene that comes next.</summary>
    public override Task UnloadSceneAsync(SceneParameter? parameter)
    {
        backKey.Remove();
        return Lifecycle.Chain(OnSceneInactive(parameter), OnSceneInactivated(parameter)).OnEnd(() =>
        {
            if (IsAutoUnloadAssetBundles) AssetBundleManager.UnloadAllAssetBundles();
            if (parameter is SceneParameterBase { isClearErrorStatus: true }) Lifecycle.ResetErrorStatus();
        });
    }

    /// <summary>
    /// For scenes in which players stay for long: much was needed only on the way, and the change of scenes itself still holds some of it.
    /// </summary>
    protected static IEnumerator TidyUp()
    {
        yield return Wait.Seconds(4);
        BuiltIn.UnloadUnused();
    }

    public Routine StartTask(Task task) => StartRoutine(task);
}
