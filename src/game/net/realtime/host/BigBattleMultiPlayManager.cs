namespace ONYR.UI.Scenes.BigBattle;

/// <summary>Lets a member who becomes the host of a running raid finish what the old host has left undone.</summary>
public sealed class BigBattleMultiPlayManager : BaseMultiPlayManager<BigBattleMultiPlayManager>
{
    private static BigBattleManager Director => BigBattleManager.Instance;

    public void SetUserStatusBattle() => PlayerPropertiesData.SetUserStatus(PlayerPropertiesData.UserStatus.BATTLE);

    public override void OnMasterClientSwitched(RealtimePlayer newMaster)
    {
        Director.OnHostChanged();
        // A host that had gone deaf may have given old values to those who came back under it.
        if (Director.bigBattleStatus == BigBattleManager.BigBattleStatus.BATTLE) BattlePlayerSynchroManager.Instance.SendHp();
        if (RaidRoom.IsHost && !RaidRoom.IsDecided) StartRoutine(CreateChangeHostUserApiTask());
    }

    public Task CreateChangeHostUserApiTask() => new Task(TakeOver()).OnComplete(_ => Debug.Log("ホスト切り替え後の送信途中API確認完了"));

    private IEnumerator TakeOver()
    {
        var (room, count) = (RaidRoom.Id, RoomPropertiesData.GetRoomIncrementCount());
        yield return BigBattleApiClient.ChangeHostUser(new() { big_battle_room_id = room, room_increment_count = count });
        Debug.Log("ホスト切り替えAPI送信完了");
        if (!RaidRoom.IsHost) yield break;
        if (!RoomPropertiesData.ContainsBattleStartTime())
        {
            yield return HostApi.SetBattleStartTimeApi(room, count);
            BattleTimeManager.Instance.SetBattleStartTime();
        }
        else if (RaidRoom.Status == BigBattleManager.BigBattleStatus.LOSE && !Director.sendedBattleLoseApi)
        {
            Debug.LogWarning("ホスト切り替え時に敗北API未送信を検知しました。敗北APIを送信します。");
            if (Director.FinishType != BattleFinishType.TIMEUP) Director.FinishType = BattleFinishType.ANNIHILATION;
            StartRoutine(Director.ProcessLoseBattleFinishType(Director.FinishType));
        }
    }
}
