/*
 * Chooses between two routines by join_flag in the server's answer. When it is true, Offer opens
 * the interruption window with the raid data and a callback for returning; when it is false,
 * OpenErrorPopup shows a message and then moves to MYROOM_SCENE. Both read screenParam, so
 * OnScreenActive stores it before it starts either.
 */
using ONYR.UI.Utility.Load;

namespace ONYR.UI.FirstLoading;

public sealed class BigBattleInterruptionScreenParameter : ScreenParameterBase
{
    public required CheckJoinRoomResponseData apiResponseData { get; init; }
}

/// <summary>Meets a player whose game ended during a raid: offers the way back into it, or tells that it has been called off.</summary>
public sealed class BigBattleInterruptionScreen : ScreenBase
{
    private BigBattleInterruptionScreenParameter screenParam = null!;
    /// <summary>
    /// Stays null until the error popup is opened, so after a plain offer there is nothing to
    /// release.
    /// </summary>
    private CommonWindowHelper? errorWindow;

    [Authored] private TipsBackgroundController BgController { get; set; } = null!;

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        screenParam = (BigBattleInterruptionScreenParameter)parameter!;
        BgController.Setup();
        BgController.SetBackgroundActive(true);
        StartRoutine(screenParam.apiResponseData.join_flag ? Offer() : OpenErrorPopup());
        return null;
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        errorWindow?.Release();
        BgController.SetBackgroundActive(false);
        return null;
    }

    private IEnumerator Offer()
    {
        yield return NavigationHelper.WaitAllTransition();
        NavigationHelper.GoToWindow<BigBattleInterruptionWindow>(new BigBattleInterruptionWindowParameter
        {
            apiResponseData = screenParam.apiResponseData,
            onClickReturnButton = ExecuteBigBattleReturn,
        });
    }

    public IEnumerator OpenErrorPopup()
    {
        yield return NavigationHelper.WaitAllTransition();
        // The field is set before the wait begins, so OnScreenInactive can release the helper even
        // while its window is still being created.
        if (errorWindow is null) yield return (errorWindow = new()).CreateSystemWindow(SceneObject);
        errorWindow.SetButtonsOutFrameOk();
        yield return errorWindow.OpenWindowAsync("", BigBattleConst.CHECK_JOIN_ROOM_ERROR_TEXT, isAddContextSpace: true);
        yield return NavigationHelper.WaitAllTransition();
        NavigationHelper.GoToScene(SceneType.MYROOM_SCENE, SceneParameterBase.DefaultParam);
    }

    /// <summary>
    /// The routine runs on the screen because the window's controller has already asked for its
    /// window to close when it invokes this.
    /// </summary>
    public void ExecuteBigBattleReturn() =>
        StartRoutine(BigBattleContinueTask.Create(new() { ResponseData = screenParam.apiResponseData }, SceneObject));
}
