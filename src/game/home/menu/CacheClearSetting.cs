using ONYR.UI.Title;

namespace ONYR.UI.Scenes.Myroom.MenuTop;

/// <summary>The settings' way to fetch everything anew that was downloaded.</summary>
public sealed class CacheClearSetting : ComponentBase
{
    public const string COMPLETION_CACHE_CLEAR_AND_GOTO_TITLE_TEXT = CacheClearWindow.COMPLETION_CACHE_CLEAR_TEXT + "\n\nタイトル画面へ戻ります。";

    /// <summary>The template of what deletes the files.</summary>
    [Authored] private SceneObject ProcessorResource { get; set; } = null!;

    [Callable]
    public void OnClickCacheClearButton() => NavigationHelper.GoToWindow<CacheClearConfirmationWindow>(
        new CacheClearConfirmationWindowParameter { GoToBaseScene = CacheClearAction, disableBackKey = false });

    public void CacheClearAction()
    {
        Debug.Log(nameof(ExecuteCacheClearAsync));
        CommonUI.Instance.StartRoutine(new Task(ExecuteCacheClearAsync()).TellFailure());
    }

    /// <summary>The game starts over also after a failure, since some of its files may be gone by then.</summary>
    private IEnumerator ExecuteCacheClearAsync()
    {
        var clearing = new Task(CacheClearWindow.ClearAsync(ProcessorResource, COMPLETION_CACHE_CLEAR_AND_GOTO_TITLE_TEXT));
        yield return clearing;
        if (clearing.Error is { } failure) Log.Exception(failure);
        NavigationHelper.GoToScene(
            SceneType.VERSION_CHANGE_SCENE, new SceneParameterBase { isEnableLoading = false });
    }
}
