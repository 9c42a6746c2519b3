/*
 * Runs the page of one event. SetEventId must come before SetupTask, which creates the data for
 * that id, makes the rows, fetches and then draws list and banner. Taking one reward or all of
 * them goes through Receive, which hands over ResetScrollView to draw the new state.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>An event's challenges. Its banner shows how far the player is with all of them.</summary>
public sealed class EventChallengeView : ChallengeViewBase
{
    private ClientEventAchivementData eventData = null!;
    private int eventId;

    [Authored] private ChallengeListItemEvent Banner { get; set; } = null!;

    public void SetEventId(int eventId) => this.eventId = eventId;

    public override Task SetupTask()
    {
        Active();
        eventData = new(eventId);
        Banner.LoadBanner(eventId);
        return MakeChallengeRows(id => Receive([id])).ContinueWith(eventData.UpdateData).OnComplete(_ => ResetScrollView());
    }

    /// <summary>
    /// The seen challenges are reported first, because Release forgets them.
    /// </summary>
    public override Task ReleaseTask() => new Task(eventData.AchievementDataList.UpdateNewFlag()).OnEnd(() =>
    {
        eventData.Release();
        ScrollView.Release();
    });

    [Callable] public override void OnClickAllReceiveButton() => Receive(eventData.AchievementDataList.CreateAllReceiveList());

    private void Receive(int[] ids) => StartRoutine(ChallngeApiTask.ReceiveReward(ids, eventData, ResetScrollView));

    private void ResetScrollView()
    {
        ShowChallenges(eventData.AchievementDataList);
        Banner.SetAchievementData(eventData.AllClearData);
    }
}
