namespace Engine.Extensions;

/// <summary>The root component of a scene: sets it up, takes it down, and names the scenes that load with it.</summary>
public abstract partial class NavigationScene : NavigationObject
{
    /// <summary>No scene names any at present.</summary>
    [Authored] public List<string> AdditiveSceneNames { get; set; } = [];
    [Authored] public NavigationLoadSetting? LoadSetting { get; set; }

    /// <summary>Used when the player goes back from this scene to an earlier visit of itself. Other scenes get a plain one.</summary>
    [field: MaybeNull]
    public SceneParameter GoBackParameter
    {
        get => field ??= new SceneParameter();
        set;
    }

    public abstract Task LoadSceneAsync(SceneParameter? parameter);
    public abstract Task UnloadSceneAsync(SceneParameter? parameter);
}
