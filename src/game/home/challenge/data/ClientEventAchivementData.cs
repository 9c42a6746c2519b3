namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>The challenges of one event.</summary>
public sealed class ClientEventAchivementData(int eventId) : ChallengeClientDataBase
{
    public ClientAchievementDataList AchievementDataList { get; } = new(ChallengeConst.OperationType.EVENT, eventId);

    /// <summary>The one that asks for all the others, if the event has it.</summary>
    public ClientAchievementData? AllClearData { get; private set; }

    public override IEnumerator UpdateData()
    {
        yield return AchievementDataList.UpdateData();
        // Without an answer the list is empty, and the banner keeps what it showed.
        AllClearData = Array.Find(AchievementDataList.ToArray(), entry => entry.ClearType == ChallengeConst.ClearType.ALL) ?? AllClearData;
    }

    public void Release()
    {
        AllClearData = null;
        AchievementDataList.Release();
    }
}
