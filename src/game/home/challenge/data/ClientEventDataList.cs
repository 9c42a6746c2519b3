/*
 * Empties the list, then asks the server for the events; the waiting rewards are summed over them,
 * so events with 2 and 3 give 5.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>The events that have challenges.</summary>
public sealed class ClientEventDataList : ChallengeClientDataListBase<UserChallengeEventData>
{
    public override IEnumerator UpdateData()
    {
        Release();
        return ChallengeApiClient.GetEventList(answer =>
        {
            DataList = [.. answer.event_list ?? []];
            NoticeCount = DataList.Sum(entry => entry.notice_count);
        });
    }
}
