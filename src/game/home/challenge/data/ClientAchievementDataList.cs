namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>The challenges of one tab or of one event, and the new ones among them that the player has seen.</summary>
public sealed class ClientAchievementDataList(ChallengeConst.OperationType operationType, int eventId)
    : ChallengeClientDataListBase<ClientAchievementData>
{
    private readonly List<int> executeNewFlagList = [];

    public override IEnumerator UpdateData()
    {
        yield return UpdateNewFlag();
        yield return UpdateAchievementData();
    }

    /// <summary>Tells the server which new challenges were seen, if any were.</summary>
    public IEnumerator UpdateNewFlag()
    {
        if (executeNewFlagList.Count == 0) yield break;
        yield return ChallngeApiTask.ExecuteNewFlag([.. executeNewFlagList]);
        executeNewFlagList.Clear();
    }

    public void AddExecuteNewFlag(int achievementId)
    {
        if (!executeNewFlagList.Contains(achievementId)) executeNewFlagList.Add(achievementId);
    }

    /// <summary>The first rewards that wait, as many as one request takes.</summary>
    public int[] CreateAllReceiveList() =>
        [.. DataList.Where(entry => entry.CanReceive).Take(ChallengeConst.ALL_RECEIVE_COUNT_MAX).Select(entry => entry.AchievementId)];

    public override void Release()
    {
        base.Release();
        executeNewFlagList.Clear();
    }

    private ApiCall UpdateAchievementData()
    {
        var previous = DataList;
        Release();
        return ChallengeApiClient.GetChallengeList(new() { operation_type = (int)operationType, event_id = eventId }, answer =>
        {
            NoticeCount = answer.notice_count;
            foreach (var record in answer.user_achievement_list ?? [])
            {
                DataList.Add(previous.Find(entry => entry.AchievementId == record.achievement_id) ?? new(record.achievement_id));
                DataList[^1].SetUserAchievementData(record);
            }
        });
    }
}
