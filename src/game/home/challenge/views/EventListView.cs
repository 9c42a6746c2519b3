/*
 * Fetches the events in SetupTask and draws them in OnChallengeViewActive, so showing the view
 * again needs no request. The fetch also settles whether the tab can be chosen and what its badge
 * says.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>The events that have challenges. Without any, its tab can't be chosen.</summary>
public sealed class EventListView : ChallengeViewBase
{
    private readonly ClientEventDataList eventDataList = new();

    public override Task SetupTask() => ScrollView.Setup(null).ContinueWith(eventDataList.UpdateData).OnEnd(() =>
    {
        IsTabActive = eventDataList.Count > 0;
        if (ChallengeTab.Exists()) ChallengeTab.SetBadge(ChallengeConst.OperationType.EVENT, eventDataList.NoticeCount);
    });

    /// <summary>
    /// Only the rows go; the events stay until the next fetch.
    /// </summary>
    public override Task ReleaseTask()
    {
        ScrollView.Release();
        return Task.Empty();
    }

    protected override void OnChallengeViewActive()
    {
        // Set before the count, which draws rows through it.
        ScrollView.OnInitializeItem = (row, index) =>
            row.GetComponent<ChallengeListItemEvent>()!.SetEventData(eventDataList[index]);
        ScrollView.SetItemCount(eventDataList.Count);
    }
}
