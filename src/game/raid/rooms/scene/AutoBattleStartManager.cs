namespace ONYR.UI.Scenes.Matching;

/// <summary>
/// The clock by which a full room sets out, whether all are ready or not. It goes on while the stage's details cover the waiting room.
/// </summary>
public sealed class AutoBattleStartManager : ComponentBase
{
    private Routine? timer;

    [Authored] private float SetTimeSeconds { get; set; } = BigBattleRoomConst.AUTO_BATTLE_START_TIME;

    [Authored]
    private float SetAdvanvedNoticeTime { get; set; } =
        BigBattleRoomConst.AUTO_BATTLE_START_TIME - BigBattleRoomConst.AUTO_BATTLE_START_ADVANCE_NOTICE_TIME;

    public bool IsActiveTimer => timer is { IsRunning: true };

    /// <summary>A clock that runs already goes on as it is.</summary>
    public void StartAutoBattleTimer(Action? onBeforeTenSecondsAction, Action? onBattleStartAction)
    {
        if (IsActiveTimer) return;
        Debug.Log("合戦自動出撃タイマーを開始(セット)しました。");
        timer = BigBattleRoomUI.Instance.StartRoutine(Count(onBeforeTenSecondsAction, onBattleStartAction));
    }

    public void ResetAutoBattleTimer()
    {
        timer?.Stop();
        Debug.Log("合戦自動出撃タイマーを停止(リセット)しました。");
    }

    private IEnumerator Count(Action? announce, Action? start)
    {
        yield return Wait.Seconds(SetAdvanvedNoticeTime);
        Debug.Log("合戦自動出撃の事前処理を実行します。");
        announce?.Invoke();
        yield return Wait.Seconds(SetTimeSeconds - SetAdvanvedNoticeTime);
        timer = null;
        Debug.Log("合戦自動出撃時の処理を実行します。");
        start?.Invoke();
    }
}
