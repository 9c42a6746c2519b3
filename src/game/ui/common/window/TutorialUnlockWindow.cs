namespace ONYR.UI.Common.Window;

/// <summary>Names the features that have just become available; the guide to them follows.</summary>
public sealed class TutorialUnlockWindow : UnmanagedWindowBase
{
    /// <summary>The height of the text for which the window is drawn.</summary>
    private const int UNLOCK_TEXT_LABEL_PRINTED_SIZE_BASE = 100;
    private const string UNLOCK_TEXT_PREFIX = "・";

    private readonly BackKeyInterrupt backKey;
    private TutorialUnlockWindowParameter windowParam = new();
    private TutorialGuideWindow? guideWindow;
    private int? baseHeight;
    private bool isRead;

    public TutorialUnlockWindow() => backKey = new(this, OnBackKeyInterrupt, () => BackKeyCollisionTargetObj);

    /// <summary>Who tells of it.</summary>
    [Authored] private TextureLoader CharacterLoader { get; set; } = null!;
    [Authored] private Label UnlockTextLabel { get; set; } = null!;

    /// <summary>Grows with the text; what hangs on its edges follows.</summary>
    [Authored] private UIWidget WindowBody { get; set; } = null!;

    /// <summary>The back key counts only while a touch would reach it.</summary>
    [Authored] private SceneObject? BackKeyCollisionTargetObj { get; set; }

    public override bool IsClosedByReset => true;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        (windowParam, isRead) = (parameter as TutorialUnlockWindowParameter ?? new(), false);
        backKey.Add();
        UnlockTextLabel.Text = string.Concat(
            (windowParam.tutorialMasterDatas ?? []).Select(tutorial => $"{UNLOCK_TEXT_PREFIX}{tutorial.category_name}\n"));
        baseHeight ??= WindowBody.Height;
        WindowBody.Height = baseHeight.Value + Math.Max(0, (int)UnlockTextLabel.PrintedSize.Y - UNLOCK_TEXT_LABEL_PRINTED_SIZE_BASE);
        if (!guideWindow.Exists()) guideWindow = ObjectFactory.Window.CreateTutorialGuideWindow(SceneObject.Parent!);
        return new Task(CharacterLoader.LoadAsync(CharacterLoader.TextureName));
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        backKey.Remove();
        CharacterLoader.Release();
        if (!isRead || windowParam.tutorialMasterDatas is null || !guideWindow.Exists()) return null;
        guideWindow.Open(new TutorialGuideWindowParameter
        {
            tutorialMasterDatas = windowParam.tutorialMasterDatas,
            onClickOkButton = windowParam.onClickOkButton,
            isAutoProgressUpdate = windowParam.isAutoProgressUpdate,
        });
        return null;
    }

    private bool OnBackKeyInterrupt()
    {
        OnClickOkButton();
        return false;
    }

    [Callable]
    public void OnClickOkButton()
    {
        backKey.Remove();
        isRead = true;
        if (IsWanted) CommonUI.Instance.StartRoutine(Leave());
    }

    /// <summary>Blocks touches until the guide is open: nothing behind the windows may be hit in between.</summary>
    private IEnumerator Leave()
    {
        using var block = CommonUI.BlockInput();
        yield return CloseAsync();
        if (guideWindow.Exists() && guideWindow.IsWanted) yield return guideWindow.WaitOpenAsync();
    }
}
