/*
 * Lets the player confirm the deletion of downloaded data, then runs it outside the window. The
 * confirming click only sets a mark and goes back; OnWindowInactive sees the mark and starts
 * ExecuteCacheClear on CommonUI. ClearAsync shows a dialog while a CacheClearProcessor works, then
 * a dialog with the completion text. After that ExecuteCacheClear moves on to the version update
 * window or the version change scene.
 */
namespace ONYR.UI.Title;

public sealed class CacheClearWindowParameter : WindowParameterBase
{
    /// <summary>The window came from there and leads back.</summary>
    public bool isBackAppVersionUpdateWindow { get; set; }
}

/// <summary>Asks before it deletes what was downloaded. The game then starts anew and fetches what it needs.</summary>
public sealed class CacheClearWindow : WindowBase
{
    public const string EXECUTE_CACHE_CLEAR_TEXT = "キャッシュを削除しています…";
    public const string COMPLETION_CACHE_CLEAR_TEXT = "キャッシュクリアが完了しました";
    /// <summary>
    /// How long the working text stays up after the processor has completed, before its dialog goes
    /// back.
    /// </summary>
    public const float COMPLETION_DISPLAY_SECONDS = 0.5f;

    private CacheClearWindowParameter windowParam = new();
    /// <summary>
    /// Read when the window goes inactive: leaving by OnClickClose keeps it false, so nothing is
    /// deleted.
    /// </summary>
    private bool isCacheClear;

    [Authored] public SceneObject ProcessorResource { get; set; } = null!;

    /// <summary>
    /// Resets both fields on each activation, so a mark from an earlier opening can't start another
    /// deletion. A missing parameter, or one of another type, counts as one whose flag is false.
    /// </summary>
    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        (isCacheClear, windowParam) = (false, parameter as CacheClearWindowParameter ?? new());
        return null;
    }

    /// <summary>The work outlives the window.</summary>
    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        if (isCacheClear) CommonUI.Instance.StartRoutine(
            new Task(ExecuteCacheClear(ProcessorResource, windowParam.isBackAppVersionUpdateWindow)).TellFailure());
        return null;
    }

    [Callable]
    public void OnClickCacheClear()
    {
        // Must come before GoBack, since OnWindowInactive reads it.
        isCacheClear = true;
        GoBack();
    }

    [Callable]
    public void OnClickClose()
    {
        if (windowParam.isBackAppVersionUpdateWindow) NavigationHelper.ChangeWindow<AppVersionUpdateWindow>();
        else GoBack();
    }

    private static IEnumerator ExecuteCacheClear(SceneObject processorResource, bool isBackAppVersionUpdateWindow)
    {
        yield return ClearAsync(processorResource, COMPLETION_CACHE_CLEAR_TEXT);
        if (isBackAppVersionUpdateWindow) NavigationHelper.GoToWindow<AppVersionUpdateWindow>();
        else NavigationHelper.GoToScene(SceneType.VERSION_CHANGE_SCENE, new SceneParameterBase { isEnableLoading = false });
    }

    /// <summary>Deletes behind a dialog, and ends when the player has read that it is done.</summary>
    internal static IEnumerator ClearAsync(SceneObject processorResource, string completionText)
    {
        OnyrSound.Instance.StopAllVoice();
        Debug.Log("ExecuteCacheClear");
        var processor = Util.Instantiate<CacheClearProcessor>(processorResource, CommonUI.Instance.SceneObject);
        var dialog = new CommonWindowHelper();
        try
        {
            // The last dialog lifts it when it is open.
            using var block = CommonUI.BlockInput();
            // CommonWindow is used right after this, so the creation has to end first.
            yield return dialog.CreateSystemWindow(CommonUI.WindowRootTransform);
            dialog.CommonWindow!.InitUI("", EXECUTE_CACHE_CLEAR_TEXT);
            yield return NavigationHelper.GoToWindowAsync(dialog.CommonWindow).OrFail();
            yield return processor.WaitCompleted();
            yield return Wait.Seconds(COMPLETION_DISPLAY_SECONDS);
            yield return dialog.GoBackAsync();
            // Thrown only after the working dialog has gone back, and before the completion text
            // could claim success. The finally block still runs.
            if (processor.Failure is { } failure) throw failure;
            dialog.SetButtonsOutFrameOk();
            yield return dialog.OpenWindowAsync("", completionText, isAddContextSpace: true).OrFail();
        }
        finally
        {
            // The processor sits under CommonUI and not under the window, so closing the window
            // doesn't remove it.
            processor.SceneObject.Destroy();
            dialog.Release();
        }
    }
}
