namespace ONYR.Common;

/// <summary>Where the engine enters the game. It lives for the whole run and hosts what must go on across scenes.</summary>
public sealed class EntryPoint : ComponentBase
{
    [Authored] public SceneObject SystemInitializerResource { get; set; } = null!;
    [Authored] public SceneObject AppLoadingResource { get; set; } = null!;

    protected override void Created() => Debug.LogLevel = Debug.GetDebugLogLevel();

    protected override void Started() => AndroidPermissionPlugIn.CallBackResistered(Initialize, 1);

    private void Initialize()
    {
        Clock.TargetFrameRate = OnyrSetting.INIT_FPS;
        CommonManager.Instance.Init(this, SystemInitializerResource, AppLoadingResource);
        CommonManager.Instance.StartInitialize();
    }

    protected override void Paused(bool paused)
    {
        Debug.Log(paused ? "suspended!!" : "resumed!!");
        if (paused) return;
        LocalNotificationManager.Clear();
        // A link may have brought the player back.
        if (CustomUrlSchemeManager.Validation()) CustomUrlSchemeManager.Load();
    }

    protected override void Quitting() => PreferenceStore.Current.Save();
}
