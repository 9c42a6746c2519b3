/*
 * Asks for confirmation and then ends the raid in one of three ways, depending on whether it has a
 * room and how a training began. The caller's type, taken from the parameter in SetUp, decides
 * whether the battle is held and where cancelling leads.
 */
namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Asks whether to give the raid up, and shows what would be lost.</summary>
public sealed class BigBattleRetireWindow() : VeiledBattleWindow(WindowBackground.BgType.BATTLE)
{
    public sealed class RetireWindowParameter : WindowParameter
    {
        /// <summary>Who has opened the window.</summary>
        public Type? callerType { get; set; }
    }

    private Type? callerType;

    [Authored] private DropItemInformationUIController DropItemInformationUiController { get; set; } = null!;

    protected override void SetUp(WindowParameter? parameter)
    {
        // Another kind of parameter leaves the caller and the list of drops as they were.
        if (parameter is not RetireWindowParameter retire) return;
        callerType = retire.callerType;
        if (callerType == typeof(BigBattleMenuTopWindow)) HoldBattle();
        DropItemInformationUiController.Setup();
    }

    public override void OnClickCloseButton() => OnClickRetireCancel();

    [Callable]
    public void OnClickRetireCancel()
    {
        if (IsClosing()) return;
        NavigationHelper.CloseWindow(this);
        // Cancelling must not skip the choice to continue, so that window comes back if it was the
        // caller.
        if (callerType == typeof(BigBattleContinueManager)) BigBattleContinueManager.Instance.OpenContinueWindow();
    }

    [Callable]
    public void OnClickRetireEnter()
    {
        if (!BigBattleContinueManager.Validation() || IsClosing()) return;
        var (raid, continues) = (BigBattleManager.Instance, BigBattleContinueManager.Instance);
        // Of battles without a room the server only hears of trainings that began in the menu.
        var endsHere = !StageManager.IsMulti && (!StageManager.IsTraining || StageManager.Instance.IsDirectStartBattle);
        // With a room, the retire request runs on the continue manager, not on this closing
        // window. A training from the menu reports a loss, and other battles call OnBattleEndApi
        // through StartWaitClose.
        if (StageManager.IsMulti) continues.StartRoutine(continues.ConnectStageRetireApiRoutine());
        else if (!endsHere) raid.SendRetireSingleLoseApi();
        NavigationHelper.CloseWindow(this);
        if (endsHere) StartWaitClose(continues.OnBattleEndApi);
    }
}
