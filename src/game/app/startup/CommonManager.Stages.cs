namespace ONYR.Common;

// Fetches the game's contents in three stages: for the title, for the tutorial, and for everything after it.
public sealed partial class CommonManager
{
    private AppLoadingUI? loading;
    private bool isStageRunning;

    public SceneObject? SystemInitializerResource { get; private set; }
    public SceneObject? AppLoadingResource { get; private set; }

    public bool IsInitialized => Behaviour.Exists() && SystemInitializerResource.Exists() && AppLoadingResource.Exists();

    /// <summary>The game was started anew, and what it knows of servers and keys may be old.</summary>
    private bool IsRepeatAppInitialize { get; set; }

    private void CheckInitialized()
    {
        if (!IsInitialized) throw new GeneralException(StatusCode.FAILED, ErrorHandleType.NONE, "please call init method first.");
    }

    public Task InitializeStartupAsync()
    {
        Prepare();
        return new Task(Steps()).OnEnd(Finish);

        IEnumerator Steps()
        {
            CommonUI.EnableInputBlock();
            yield return MakeLoading().InitializeStartupAsync();
            yield return CreateCommonLoadingTask().OrFail();
        }
    }

    /// <param name="retryTask">Does all of the caller's work again, when the player wants it after a failure.</param>
    /// <param name="windowType">What players see during the download.</param>
    public Task InitializeTutorialBeforeAsync(Func<IEnumerator> retryTask,
        ContentsDownloadWindowType windowType = ContentsDownloadWindowType.FIRST_SCINARIO)
    {
        Prepare();
        CommonUI.EnableInputBlock();
        isStageRunning = true;
        return new Task(Steps()).OnEnd(() =>
        {
            isStageRunning = false;
            // After a failed download the player is being asked, and all stays as it is until then.
            if (OnyrSound.SoundArchive.IsDownloadError) return;
            Finish();
            IsRepeatAppInitialize = false;
        });

        IEnumerator Steps()
        {
            if (IsRepeatAppInitialize)
            {
                yield return UpdateCryptoKeyAsync();
                yield return OnyrSound.SoundArchive.DownloadBeforeTutorialCPKList();
                yield return AssetBundleManager.Instance.RequestDownloadList();
            }
            yield return MakeLoading().InitializeTutorialBeforeAsync(() => Retry(retryTask), windowType).OrFail();
            // A failed download has ended this already. The check stands for sounds that are fetched in any other way.
            OnyrSound.SoundArchive.ThrowIfFailed();
            yield return CreateCommonLoadingTask().OrFail();
        }
    }

    public Task InitializeTutorialAfterAsync(Func<IEnumerator> retryTask)
    {
        Prepare();
        CommonUI.EnableInputBlock();
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.Title());
        isStageRunning = true;
        return new Task(Steps()).OnEnd(() =>
        {
            isStageRunning = false;
            // Here also after a failed download: the question covers what lies behind it.
            Finish();
            IsRepeatAppInitialize = false;
        });

        IEnumerator Steps()
        {
            yield return MakeLoading().InitializeTutorialAfterAsync(() => Retry(retryTask)).OrFail();
            OnyrSound.SoundArchive.ThrowIfFailed();
            yield return CreateCommonLoadingTask().OrFail();
        }
    }

    /// <summary>Once nobody loads anything, screens get the newest common pictures.</summary>
    public static Task CreateCommonLoadingTask()
    {
        return new Task(Steps());

        static IEnumerator Steps()
        {
            yield return LoaderBase.WaitLoadingAsync();
            yield return Instance.ReplaceCommonAtlasAsync().OrFail();
        }
    }

    /// <summary>A quick player answers while the failed stage is still fading out. The new try must not run beside it.</summary>
    private IEnumerator Retry(Func<IEnumerator> retryTask)
    {
        while (isStageRunning) yield return null;
        yield return retryTask();
    }

    private void Prepare()
    {
        CheckInitialized();
        OnyrSound.SoundArchive.IsDownloadError = false;
    }

    private AppLoadingUI MakeLoading()
    {
        DropLoading();
        return loading = Util.Instantiate<AppLoadingUI>(AppLoadingResource!, CommonUI.Instance.SceneObject);
    }

    private void Finish()
    {
        CommonUI.DisableInputBlock();
        DropLoading();
    }

    private void DropLoading()
    {
        if (loading.Exists()) loading.SceneObject.Destroy();
    }
}
