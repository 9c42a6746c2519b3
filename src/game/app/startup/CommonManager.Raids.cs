using RaidStatus = ONYR.UI.Scenes.BigBattle.BigBattleManager.BigBattleStatus;

namespace ONYR.Common;

// A maintenance that meets a room or a raid: the others are told, and the battle is stopped at a moment that allows it.
public sealed partial class CommonManager
{
    private const float RaidFadeTime = 1;

    private static IEnumerator MeetMaintenance(MaintenanceData? data, MaintenanceStatus status, MaintenanceType part)
    {
        if (!NavigationHelper.CompareScene(SceneType.BIG_BATTLE_SCENE) && !NavigationHelper.CompareScene(SceneType.TRIAL_BATTLE_SCENE))
        {
            if (NavigationHelper.CompareScene(SceneType.BIG_BATTLE_ROOM_SCENE)) SendRPCInMaintenance(data, status);
            yield return StartDisplayMaintenanceWindow(data, status);
        }
        else if (status == MaintenanceStatus.PARTIAL && part != MaintenanceType.BIG_BATTLE)
            Debug.LogError("合戦中のメンテナンス判定処理で抽選されませんでした。");
        else if (!BigBattleManager.Validation()) Debug.LogError("合戦中のメンテナンス処理でBigBattleManager取得に失敗しました。");
        else
        {
            var director = BigBattleManager.Instance;
            Debug.LogWarning("バトルメンテ可能ステータス確認:" + director.bigBattleStatus);
            // A raid that is stopped already won't come to a better moment.
            while (!director.CanBigBattleMaintenance && director.bigBattleStatus < RaidStatus.RETRY_BATTLE) yield return null;
            SendRPCInMaintenance(data, status);
            yield return StartBattleMaintenanceProcess(data, status);
        }
    }

    public static void SendRPCInMaintenance(MaintenanceData? data, MaintenanceStatus status) => RpcManager.Send(
        new GetMaintenance(status, data?.maintenance_id ?? 0, data?.maintenance_type ?? 0, data?.start_time ?? "", data?.end_time ?? ""));

    /// <summary>The host says that it has met a maintenance.</summary>
    public static void SetRPCMaintenance()
    {
        // At once: the host leaves right after its word, and that would dissolve the room.
        if (BigBattleRoomUI.Validation()) BigBattleRoomUI.Instance.EndForServiceNotice();
        CommonUI.Instance.StartRoutine(new Task(CheckMaintenance()).TellFailure());
    }

    /// <summary>A host may end its waiting room, but only the server can say that the service stands still.</summary>
    private static IEnumerator CheckMaintenance()
    {
        var service = MaintenanceInformation.Instance;
        yield return MaintenanceApiClient.GetMaintenanceList(service.UpdateMaintenanceList);
        var stopped = service.GetMaintenanceData(MaintenanceType.EMERGENCY) ?? service.GetMaintenanceData(MaintenanceType.NORMAL)
            ?? service.GetMaintenanceData(MaintenanceType.BIG_BATTLE);
        if (service.MaintenanceStatus != MaintenanceStatus.NONE && stopped is not null)
            yield return StartBattleMaintenanceProcess(stopped, service.MaintenanceStatus);
        else if (BigBattleRoomUI.Validation()) BigBattleRoomUI.Instance.EndWithoutNotice();
    }

    private static IEnumerator StartBattleMaintenanceProcess(MaintenanceData? data, MaintenanceStatus status)
    {
        yield return ProcessBattleMaintenanceEffect();
        if (BigBattleManager.Validation()) BigBattleManager.Instance.StopBattleProcessForMaintenance();
        yield return StartDisplayMaintenanceWindow(data, status);
    }

    /// <summary>The room is left before the page opens: who reads it must not hold the others up.</summary>
    private static IEnumerator StartDisplayMaintenanceWindow(MaintenanceData? data, MaintenanceStatus status)
    {
        if (BigBattleRoomUI.Validation()) BigBattleRoomUI.Instance.EndForServiceNotice();
        return DisplayMaintenanceWindow(data, status);
    }

    private static IEnumerator ProcessBattleMaintenanceEffect()
    {
        if (!BigBattleManager.Validation()) yield break;
        var director = BigBattleManager.Instance;
        // Several calls and members may tell of one maintenance. All go on with the first, or a page that was answered would come again.
        if (director.bigBattleStatus != RaidStatus.MAINTENANCE && director.BattleFadeManager is BattleFadeManager fader)
        {
            var fade = CommonUI.Instance.StartRoutine(fader.StartFadeOut(null, RaidFadeTime));
            while (fade.IsRunning && director.bigBattleStatus != RaidStatus.MAINTENANCE) yield return null;
            fade.Stop();
        }
        director.bigBattleStatus = RaidStatus.MAINTENANCE;
    }
}
