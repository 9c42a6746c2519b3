using ONYR.UI.Common.Maintenance;

namespace ONYR.Common;

/// <summary>Starts the game, starts it anew, and leads to any scene from wherever the player is.</summary>
public sealed partial class CommonManager
{
    public const string BASE_SYSTEM_RESOURCE_PATH = "Prefabs/Common/BaseSystemComponents";

    private const float MusicFadeTime = 0.6f;

    private bool isInitStartup;
    private SceneObject? maintenanceWindow;
    private SystemInitializer? starting;
    private int startCount;

    public static CommonManager Instance => World.State<CommonManager>();

    public ApplicationSequence AppSequence { get; set; }

    public void Init(ComponentBase? initialBehaviour, SceneObject? systemInitializerResource, SceneObject? appLoadingResource)
    {
        if (!initialBehaviour.Exists() || !systemInitializerResource.Exists() || !appLoadingResource.Exists())
            throw new GeneralException(StatusCode.FAILED, ErrorHandleType.NONE, "initial resource is not specified.");
        (Behaviour, SystemInitializerResource, AppLoadingResource) = (initialBehaviour, systemInitializerResource, appLoadingResource);
    }

    /// <summary>Once in a run.</summary>
    public void StartInitialize()
    {
        CheckInitialized();
        isInitStartup = false;
        MakeBaseSystem();
        AdMeasureSetting();
        Behaviour!.StartRoutine(VelmogCommunication(VelmogCommunicateType.AFTER_INITIAL));
        if (ObjectPool.Validation()) ObjectPool.Instance.MaxPoolSize = OnyrSetting.MAX_OBJECT_POOL_SIZE;
        GlobalHooks.Register(Behaviour!);
        StartTimes.Ended("entry scene");
        Behaviour!.StartRoutine(CreateStartTask());
    }

    private void MakeBaseSystem()
    {
        if (BuiltIn.Load<SceneObject>(BASE_SYSTEM_RESOURCE_PATH) is not SceneObject template)
        {
            Debug.LogError("ベースシステムのインスタンスリソースが見つかりません。: " + BASE_SYSTEM_RESOURCE_PATH);
            return;
        }
        var made = template.Instantiate(Behaviour!.SceneObject);
        AtlasReplacer = made.GetComponentInChildren<CommonAtlasReplacer>();
        FontReplacer = made.GetComponentInChildren<DynamicFontReplacer>();
        if (!AtlasReplacer.Exists()) Debug.LogError("共通アトラス置換のコンポーネントが見つかりません。");
        if (!FontReplacer.Exists()) Debug.LogError("ダイナミックフォント置換のコンポーネントが見つかりません");
        if (!CustomUrlSchemeManager.Validation()) made.AddComponent<CustomUrlSchemeManager>();
        CustomUrlSchemeManager.Load();
    }

    private Task CreateStartTask() => Task.Empty()
        .ContinueWithTask(() =>
        {
            var active = World.Current.Scenes.Active.Name;
            return AppInitializeAsync(active == NavigationHelper.ToSceneName(SceneType.ENTRY_POINT_SCENE)
                ? NavigationHelper.ToSceneName(EntryPointScene.BootSceneType) : active);
        })
        .OnComplete(task => isInitStartup = task.IsCompleted);

    /// <summary>Ends when the start has succeeded.</summary>
    public IEnumerator WaitInitStartup()
    {
        while (!isInitStartup) yield return null;
    }

    /// <summary>Everything between a bare process and a player who is signed in. It does the same whatever scene is to follow.</summary>
    public Task AppInitializeAsync(string bootSceneName)
    {
        CheckInitialized();
        return new Task(Start()).TellFailure();

        IEnumerator Start()
        {
            SoundSettingController.RestoreVolumes();
            ReplaceSystemAtlas();
            ReplaceDynamicFont(SequenceType.PRODUCTION);
            using var block = CommonUI.BlockInput();
            try { yield return InitializeSystemAsync().OrFail(); }
            finally { LocalNotificationManager.Clear(); }
        }
    }

    /// <summary>Finds the servers and brings up all services, behind the loading window. Nothing waits until that has faded in.</summary>
    public Task InitializeSystemAsync() => CommonUI.Instance.WhenAllTask(new Task(OpenLoadingWindow), new Task(InitializeSystem()));

    private static IEnumerator OpenLoadingWindow()
    {
        var loading = LoadingWindow.Instance!;
        loading.IsEnableBackgroundWindow = false;
        return loading.OpenAsync(new LoadingWindowParameter { isEnableTips = false }).OrFail();
    }

    /// <summary>A start that is still under way would run beside the new one.</summary>
    private void DropRunningStart()
    {
        if (starting.Exists()) starting.SceneObject.Destroy();
    }

    private IEnumerator InitializeSystem()
    {
        var turn = ++startCount;
        DropRunningStart();
        yield return CommonUI.Instance.WhenAll(
            new Task(MaintenanceFileManager.CheckMaintenanceFileAsync(CreateEmergencyMaintenanceWindow)),
            new Task(ChangeConnectionManager.CheckEnvironmentAsync()));
        if (turn != startCount) yield break;
        StartTimes.Ended("service's state");
        SelectTargetServerSetting();
        var initializer = starting = Util.Instantiate<SystemInitializer>(SystemInitializerResource!, CommonUI.Instance.SceneObject);
        try
        {
            initializer.StartProcess();
            yield return initializer.WaitCompleted();
            while (!initializer.IsSuccess()) yield return initializer.AskForRetry();
        }
        finally
        {
            if (initializer.Exists()) initializer.SceneObject.Destroy();
        }
    }

    /// <summary>It stays until the player tries again or leaves.</summary>
    public void CreateEmergencyMaintenanceWindow()
    {
        if (!maintenanceWindow.Exists())
            maintenanceWindow = BuiltIn.Load<SceneObject>("Window/EmergencyMaintenanceWindow")!.Instantiate(CommonUI.WindowRootTransform);
    }

    /// <summary>Tells everybody where the servers are.</summary>
    public void SelectTargetServerSetting()
    {
        ServerContext.ApiServerUrl = OnyrSetting.GetGameServerURL();
        OnyrSoundArchive.SetServerUrl(OnyrSetting.GetStaticServerURL());
        OnyrSoundArchive.SetDownloadListServerUrl(OnyrSetting.GetStaticServerURL());
        RealtimeNetwork.Session.AppId = OnyrSetting.GetRealtimeAppId();
        AssetBundleSetting.AssetServerURL = OnyrSetting.GetStaticServerURL();
    }

    /// <summary>For callers that don't wait for <see cref="RepeatAppInitializeAsync"/>.</summary>
    public void RepeatAppInitialize(bool isSkipPurchaseAlert = false) => CommonUI.Instance.StartRoutine(RepeatAppInitializeAsync());

    /// <summary>Back to the beginning: the game is set up again and then shows its title.</summary>
    /// <param name="isSkipPurchaseAlert">Changes nothing: the notice also starts the first downloads, so it always comes.</param>
    public Task RepeatAppInitializeAsync(bool isSkipPurchaseAlert = false)
    {
        AppSequence = ApplicationSequence.START_UP;
        IsRepeatAppInitialize = true;
        DropRunningStart();
        // While the music fades, the player must not set out for anywhere else.
        CommonUI.EnableInputBlock();
        return Task.Empty()
            .ContinueWith(() => OnyrSound.IsThere ? OnyrSound.Instance.StopBGMAsync(MusicFadeTime) : null)
            .OnComplete(_ => IntrruptGoToScene(SceneType.REPEAT_APP_INITIALIZE_SCENE,
                new SceneParameterBase { isForceSceneTransition = true, isEnableLoading = false, isEnableTips = false },
                excludeWindowTypes: [typeof(WebviewWindow), typeof(LoadingWindow)]));
    }

    /// <summary>Leaves whatever is on show for another scene, or for another screen of this one.</summary>
    public static void IntrruptGoToScene(SceneType sceneType, SceneParameterBase? sceneParam = null, Type? screenType = null,
        ScreenParameterBase? screenParam = null,
        Type[]? excludeWindowTypes = null, Type[]? excludeScreenTypes = null)
    {
        // A start can be repeated while it is being repeated.
        var isThere = NavigationHelper.CompareScene(sceneType) && sceneType != SceneType.REPEAT_APP_INITIALIZE_SCENE;
        if (isThere && screenType is not null)
        {
            // What is known of the scene's windows stays: they have to be closed properly.
            NavigationHelper.AllWindowClose();
            NavigationHelper.GoToScreen(screenType, screenParam ?? new() { isEnableFade = true });
            return;
        }
        CommonUI.InatciveTheActiveWindow(excludeWindowTypes);
        if (isThere) return;
        RealtimeRoom.Disconnect();
        CommonUI.InactiveTheActiveScreen(excludeScreenTypes);
        LoaderBase.StopAllLoader();
        CommonUI.DisableInputBlock();
        NavigationHelper.GoToScene(sceneType, sceneParam ?? new() { isForceSceneTransition = true, isEnableLoading = false });
    }
}
