using System.Runtime.ExceptionServices;
using ONYR.Libraries.Purchase;

namespace ONYR.Common;

/// <summary>Brings up the game's services one after the other: sound, the player's account, packages, the master data, the shop.</summary>
public sealed partial class SystemInitializer : OnyrProcessorBase
{
    public const string CALL_CREATE_USER_KEY = "CALL_CREATE_USER_KEY";

    private const string ShaderPackage = "common_shader", CommonObject = "Common", PurchaseObject = "Purchase Controller";

    /// <summary>A start has come to its end once: from then on the server can be asked for more than the start needs.</summary>
    [PerWorld] public static partial bool isInitialized { get; private set; }

    protected override Task CreateProcessTask()
    {
        isInitialized = false;
        if (VersionDataSetting.HasVersionKey()) VersionDataSetting.CacheGetVersionPrefsData();
        SetupServerContext();
        return new Task(Steps()).OnComplete(_ => isInitialized = !OnyrSound.SoundArchive.IsDownloadError);
    }

    private IEnumerator Steps()
    {
        Func<IEnumerator?>[] steps =
        [
            SetupSoundAsync, SetupUserAsync, SetupRealtimeAsync, DownloadStartupCPK, OnyrSound.SoundArchive.ThrowDownloadError,
            SetupAssetBundle, GetDownloadAssetBundleListAsync, GetBeforeTutorialDownloadCpkFileListAsync,
            OnyrSound.SoundArchive.ThrowDownloadError,
            InitializeWebViewAsync, InitializeDatabaseAsync, GetConstDataAsync, SetupCommonShaderAsync,
            InitializeCrashReportAsync, InitializeAdMeasureAsync, InitializeGameCenterAsync, InitializePurchaseAsync,
        ];
        foreach (var step in steps)
        {
            yield return Wait.For(step());
            StartTimes.Ended(step.Method.Name);
        }
    }

    /// <summary>Tells the web API client where its server is, how to speak to it, and who deals with what.</summary>
    public static void SetupServerContext()
    {
        Debug.Log("SetupServerContextAsync");
        var (service, errors) = (CommonManager.Instance, CommonErrorManager.Instance);
        WebApiSettings.Setup(ServerContext.ApiServerUrl, OnyrSetting.COMMON_CRYPTO_KEY, OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY,
            DeveloperSettings.IsApiJsonMode, DeveloperSettings.IsApiCryptMode, dummyUserId: 0,
            OnyrSetting.AUTO_RETRY_COUNT, OnyrSetting.CONNECT_TIMEOUT_SECONDS,
            service.OnGeneralWebApiCompleted, service.OnGeneralWebApiInterrupt,
            errors.OnGeneralWebApiError, CommonErrorManager.OnAutoRetry, errors.OnGeneralHeaderError,
            service.OnGeneralForceUpdate, service.OnGeneralResourceVersionCheckAndUpdate, service.OnReceivedServiceEnd);
        ServerContext.Instance.Initialize();
    }

    private static IEnumerator SetupSoundAsync()
    {
        Debug.Log("SetupSoundAsync");
        return OnyrSound.SoundArchive.BindSystemCPK();
    }

    /// <summary>The player's account on this device, a key for this run, and the player's first belongings.</summary>
    private IEnumerator SetupUserAsync()
    {
        if (!IsRegistered())
        {
            SetCreateUserFlag(true);
            yield return CreateUserAsync();
        }
        yield return CommonManager.Instance.UpdateCryptoKeyAsync();
        yield return InitializeRemoteNotificationAsync();
        Debug.Log("■■■■■ after sign-in ■■■■■");
        yield return CommonManager.Instance.VelmogCommunication(VelmogCommunicateType.AFTER_SIGNIN);
        if (!HasCreateUserFlag()) yield break;
        // A later try may have succeeded; to be sure the next start asks once more.
        var isCreated = true;
        yield return UserApiClient.CreateUser(_ =>
        {
            isCreated = false;
            return true;
        });
        if (isCreated) SetCreateUserFlag(false);
    }

    private IEnumerator InitializeRemoteNotificationAsync()
    {
        Debug.Log("InitializeRemoteNotificationAsync");
        return Util.CreateObject<RemoteNotificationStartupProcessor>("Remote Norification Startup Processor", SceneObject).WaitCompleted();
    }

    public static bool IsRegistered() => UserContext.IsUserIdCreated;

    private static IEnumerator CreateUserAsync()
    {
        if (!IsRegistered()) return UserContext.CreateUserDataAsync();
        Debug.LogError("既にユーザーが作成されています");
        return Wait.For(null);
    }

    /// <summary>Set until the game server has made the player's first belongings, also across runs.</summary>
    public static void SetCreateUserFlag(bool flag)
    {
        CustomPlayerPrefs.SetBool(CALL_CREATE_USER_KEY, flag);
        CustomPlayerPrefs.Save();
    }

    public static bool HasCreateUserFlag() => CustomPlayerPrefs.GetBool(CALL_CREATE_USER_KEY);

    private static IEnumerator SetupRealtimeAsync()
    {
        Debug.Log("SetupRealtimeAsync");
        return AppLoading.SetupRealtimeCustomTypes();
    }

    private static IEnumerator DownloadStartupCPK()
    {
        OnyrSoundArchive.OnTaskError = CommonErrorManager.Instance.OnTaskErrorNoLimitRetry;
        return OnyrSound.SoundArchive.DownloadStartupCPKAll();
    }

    private static IEnumerator? SetupAssetBundle()
    {
        Debug.Log("SetupAssetBundle");
        var (server, errors) = (AssetBundleSetting.AssetServerURL, CommonErrorManager.Instance);
        AssetBundleManager.Instance.Setup(server, server, errors.OnGeneralAssetBundleError, CommonErrorManager.OnAutoRetry,
            OnyrSetting.AUTO_RETRY_COUNT, usesManifest: true);
        // Until here the player could try as often as he liked.
        OnyrSoundArchive.OnTaskError = errors.OnTaskError;
        return null;
    }

    private static IEnumerator GetDownloadAssetBundleListAsync()
    {
        Debug.Log("GetDownloadAssetBundleListAsync");
        return AssetBundleManager.Instance.RequestDownloadList(onError: (_, _) => true);
    }

    private static IEnumerator GetBeforeTutorialDownloadCpkFileListAsync()
    {
        Debug.Log("GetBeforeTutorialDownloadCpkFileListAsync()");
        return OnyrSound.SoundArchive.DownloadBeforeTutorialCPKList();
    }

    // These services need nothing before their first use.
    private static IEnumerator? InitializeWebViewAsync() => Pass(nameof(InitializeWebViewAsync));
    private static IEnumerator? InitializeCrashReportAsync() => Pass(nameof(InitializeCrashReportAsync));
    private static IEnumerator? InitializeAdMeasureAsync() => Pass(nameof(InitializeAdMeasureAsync));
    private static IEnumerator? InitializeGameCenterAsync() => Pass(nameof(InitializeGameCenterAsync));

    private static IEnumerator? Pass(string step)
    {
        Debug.Log(step);
        return null;
    }

    private static IEnumerator InitializeDatabaseAsync()
    {
        Debug.Log("InitializeDatabaseAsync");
        return ServerContext.Instance.SetupDatabase();
    }

    private static IEnumerator GetConstDataAsync() => OtherApiClient.GetConstData(OnyrConst.Setup);

    private static IEnumerator SetupCommonShaderAsync()
    {
        Debug.Log("SetupCommonShaderAsync");
        return AssetLoader.Instance.LoadAllAsync<EngineObject>(ShaderPackage, shaders =>
        {
            foreach (var (name, shader) in shaders)
                if (!ObjectPool.Instance.HasPooledAsset(name)) ObjectPool.Instance.RegisterAsset(name, shader);
        });
    }

    private static IEnumerator InitializePurchaseAsync()
    {
        Debug.Log("InitializePurchaseAsync");
        if (!PurchaseController.Validation())
            Util.CreateObject<PurchaseController>(PurchaseObject, World.Current.Scenes.FindObject(CommonObject));
        return AppLoading.InitializePurchase();
    }

    /// <summary>
    /// Without the start there is no game: the player tries again or leaves. What leads on by itself, such as a maintenance, ends the start
    /// with its own failure.
    /// </summary>
    public IEnumerator AskForRetry()
    {
        if (Failure is IHandledFailure or OperationCanceledException) ExceptionDispatchInfo.Throw(Failure);
        bool? isRetry = null;
        // What the player knows of already, or could make nothing of, is put in other words.
        var told = Failure is ExceptionBase && !ErrorDialog.Current.IsSettled(Failure) ? Failure
            : new GeneralException(StatusCode.FAILED, ErrorHandleType.NONE, FixedPhrase.Get(FixedPhraseType.LOGIC_ERROR_0001_0001));
        yield return CommonErrorManager.Instance.OnTaskErrorWithRetry(told, (wanted, _) => isRetry = wanted, isCheckRetryLimit: false);
        if (isRetry is not { } isWanted || !this.Exists()) throw new OperationCanceledException("The game starts over.");
        if (isWanted) StartProcess();
        else CommonManager.Instance.ApplicationQuit();
        yield return WaitCompleted();
    }
}
