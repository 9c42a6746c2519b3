/*
 * Creates the stage information when the window opens and releases it when the window closes.
 * Filling waits until the object has been made, because the callback of the first step sets the
 * field that the second step uses.
 */
namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

public sealed class BigBattleStageInfoPopupWindowParameter : WindowParameterBase
{
    public int stageId { get; set; }
}

/// <summary>A stage's information as a window, for those who are called to help there.</summary>
public sealed class BigBattleStageInfoPopupWindow : WindowBase
{
    private BigBattleStageInfoPopupWindowParameter windowParam = new();
    private BigBattleStageInfo? stageInfo;

    [Authored] private SceneObject StageInfoRoot { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        // Without a parameter of its own type the window keeps the last one, and so shows the same
        // stage.
        windowParam = parameter as BigBattleStageInfoPopupWindowParameter ?? windowParam;
        return new Task(BigBattleStageInfo.InstantiateAsync(StageInfoRoot, made => stageInfo = made))
            .ContinueWithTask(() => stageInfo!.CreateSetupTask(windowParam.stageId, isWindow: true, PanelDepthSetting!.BaseDepth));
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        // The window may close before the object has been made, so there may be nothing to
        // release.
        if (stageInfo.Exists()) stageInfo.Release();
        return null;
    }

    [Callable] public void OnClickCloseButton() => GoBack();

    protected override bool OnBackKey()
    {
        GoBack();
        return false;
    }
}
