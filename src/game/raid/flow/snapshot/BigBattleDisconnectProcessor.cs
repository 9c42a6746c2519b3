using Status = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;

namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Ends the raid for a member whose link to the room has dropped: an error window tells of it and leads to the title.</summary>
public sealed class BigBattleDisconnectProcessor : ComponentBase
{
    public void ExecuteDisconnectProcess(ErrorCategoryType errorCategoryType, int statusCode)
    {
        var director = BigBattleManager.Instance;
        if (WebApiSettings.IsServiceEnd || director.bigBattleStatus == Status.RETRY_BATTLE) return;
        if (!director.IsStartBattle) director.HaltSetup();
        director.ChangeBigBattleStatus(Status.RETRY_BATTLE, isSynchro: false);
        director.ChangeActiveAI(isStop: true, isEnemy: true, isNpc: true);
        CommonUI.DisableInputBlock();
        StartRoutine(OpenErrorWindowAsync(errorCategoryType, ErrorHandleType.COMMON, statusCode, OnInputResult));
    }

    public static Task OpenErrorWindowAsync(
        ErrorCategoryType errorCategoryType, ErrorHandleType handleType, int statusCode, Action<ErrorWindow.InputResult> callback) =>
        ErrorWindow.Instance!.OpenAsync(
            new ErrorWindowParameter { categoryType = errorCategoryType, handleType = handleType, statusCode = statusCode }, callback);

    public static void OnInputResult(ErrorWindow.InputResult inputResult)
    {
        if (inputResult is ErrorWindow.InputResult.OK or ErrorWindow.InputResult.GO_TITLE) CommonManager.Instance.RepeatAppInitialize();
    }
}
