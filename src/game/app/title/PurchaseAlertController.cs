namespace ONYR.UI.Title;

/// <summary>Shows the notice for a while, then prepares the title behind it.</summary>
public sealed class PurchaseAlertController : ComponentBase
{
    private bool isEnableSkip, isEnd;

    /// <summary>Seconds during which the notice can't be dismissed.</summary>
    [Authored] public float ForceDisplayTime { get; set; } = 2;

    /// <summary>Seconds after those at whose end it goes by itself.</summary>
    [Authored] public float SkipInputTime { get; set; } = 4;

    [Authored] public SceneObject AleatDisplayRoot { get; set; } = null!;

    public Task Setup()
    {
        (isEnableSkip, isEnd) = (false, false);
        StartRoutine(ExecuteDisplayTimeObserve());
        return Task.Empty();
    }

    private IEnumerator ExecuteDisplayTimeObserve()
    {
        yield return Wait.Seconds(ForceDisplayTime);
        isEnableSkip = true;
        yield return Wait.Seconds(SkipInputTime);
        yield return EndDisplayAsync();
    }

    [Callable]
    public void OnClickScreenButton()
    {
        if (isEnableSkip) StartRoutine(EndDisplayAsync());
    }

    /// <summary>Only the first call leads on.</summary>
    public Task EndDisplayAsync()
    {
        if (isEnd) return Task.Empty();
        isEnd = true;
        return new Task(Dismiss());
    }

    private IEnumerator Dismiss()
    {
        yield return CommonUI.PlayFadeOutAsync(ScreenFader.FADE_DEFAULT_VALUE);
        AleatDisplayRoot.SetActive(false);
        NavigationHelper.GoToScreen<TitleTopScreen>(new ScreenParameterBase { isEnableFade = true, isEnableTips = false });
    }
}
