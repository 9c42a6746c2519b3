namespace ONYR.Tools;

/// <summary>Runs the game's start-up below a tool scene: sign-in, master data and, if asked for, all downloads.</summary>
public sealed class ToolStartup : ComponentBase
{
    /// <summary>Off leaves the moment to whoever calls <see cref="Begin"/>.</summary>
    [Authored] public bool IsAutoStart { get; set; } = true;

    /// <summary>Goes on as the title and the first loading would, and uncovers the scene.</summary>
    [Authored] public bool LoadsContents { get; set; } = true;

    /// <summary>Shown when all is there.</summary>
    [Authored] public SceneObject[] Waiting { get; set; } = [];

    public bool IsFinished { get; private set; }

    protected override void Started()
    {
        if (IsAutoStart) Begin();
    }

    public void Begin() => StartRoutine(Run());

    private IEnumerator Run()
    {
        var manager = CommonManager.Instance;
        if (!manager.IsInitialized)
        {
            // The entry point waits at the gate for the head of the first scene.
            AndroidPermissionPlugIn.CallBackResistered(static () => { }, 0);
            yield return AndroidPermissionPlugIn.SetCallBackAsync();
            AndroidPermissionPlugIn.CallSceneInitialize();
        }
        yield return manager.WaitInitStartup();
        if (!LoadsContents) yield break;
        if (!DeveloperRun.Current.HasContents)
        {
            yield return manager.InitializeStartupAsync().OrFail();
            yield return RaidRehearsal.Download();
            DeveloperRun.Current.HasContents = true;
        }
        yield return LoadingWindow.Instance!.CloseAsync();
        foreach (var thing in Waiting) thing.SetActive(true);
        IsFinished = true;
    }
}
