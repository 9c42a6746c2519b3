namespace ONYR.UI.Title;

/// <summary>The title's buttons.</summary>
public sealed class TitleTopController : ComponentBase
{
    private Action? onClickStart;

    public Task SetupAsync(Action onClickStart)
    {
        this.onClickStart = onClickStart;
        return Task.Empty();
    }

    public void Release() => onClickStart = null;

    protected override void Destroyed() => Release();

    [Callable]
    public void OnClickStartButton()
    {
        onClickStart?.Invoke();
        OnyrSound.Instance.PlayVoice(SoundResourceSetting.SE.OutGame.TitleStartName());
        CommonUI.Instance.StartRoutine(Begin());
    }

    private static IEnumerator Begin()
    {
        yield return CommonUI.PlayFadeOutAsync(ScreenFader.FADE_DEFAULT_VALUE);
        yield return LoadingWindow.Instance!.OpenAsync(new LoadingWindowParameter { isEnableTips = false, tipsDisplayCategory = TipsDisplayCategory.TITLE_TO_HOME }).OrFail();
        NavigationHelper.GoToScene(SceneType.APP_FIRST_LOADING_SCENE, new SceneParameterBase { isEnableFade = false, isEnableLoading = false });
    }
}
