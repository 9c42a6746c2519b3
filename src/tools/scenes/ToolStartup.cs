namespace ONYR.Tools;

/// <summary>Runs the game's start-up below a tool scene: sign-in, master data and, if asked for, all downloads.</summary>
public sealed class ToolStartup : ComponentBase
{
    /// <summary>Off leaves the moment to whoever calls <see cref="Begin"/>.</summary>
    [Authored] public bool IsAutoStart { get; set; } = true;

    /// <summary>Goes on as the title and the first loading would, and uncovers the scene.</summary>
    [Authored] public bool LoadsContents { get; set; } = true;

    /// <summary>Also fetches what the player owns, past the first tutorial.</summary>
    [Authored] public bool LoadsPlayer { get; set; }

    /// <summary>Shown when all is there.</summary>
    [Authored] public SceneObject[] Waiting { get; set; } = [];

    public bool IsFinished { get; private set; }

    protected override void Started()
    {
        if (IsAutoStart) Begin();
    }

    public void Begin() => StartRoutine(Run());

    /// <summary>Sets the game up anew even if it has been, with the servers that are chosen now.</summary>
    public IEnumerator RunAgain()
    {
        if (CommonManager.Instance.IsInitialized)
        {
            BootStrapDebugMenu.ApplyServers();
            DeveloperRun.Current.HasContents = false;
            yield return CommonManager.Instance.AppInitializeAsync(World.Current.Scenes.Active.Name).OrFail();
        }
        yield return Run();
    }

    private IEnumerator Run()
    {
        var manager = CommonManager.Instance;
        if (!manager.IsInitialized)
        {
            BootStrapDebugMenu.ApplyServers();
            // The entry point starts the game only when the first scene of players has registered too. Here this stands in for it.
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
        if (LoadsPlayer && UserData.Player.Status is null) yield return RaidRehearsal.LoadPlayer(TutorialConst.TutorialProgress.HOME);
        yield return LoadingWindow.Instance!.CloseAsync();
        yield return CommonUI.WaitFadeProcess();
        yield return CommonUI.PlayFadeInAsync(ScreenFader.FADE_DEFAULT_VALUE);
        foreach (var thing in Waiting) thing.SetActive(true);
        IsFinished = true;
        // No change of scenes has set the first one up.
        if (NavigationHelper.GetSceneHistory(0).Length == 0 && !NavigationHelper.IsSceneTransition()
            && FindObject<NavigationScene>().Exists())
            yield return NavigationHelper.InitializeAsync(new SceneParameterBase { isEnableLoading = false, isEnableFade = false });
    }
}
