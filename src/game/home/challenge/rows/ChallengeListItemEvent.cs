namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>An event's banner, with the progress over its challenges and the number of rewards that wait.</summary>
public sealed class ChallengeListItemEvent : ChallengeListItemBase
{
    private int eventId;

    [Authored] private TextureLoader TextureLoader { get; set; } = null!;
    [Authored] private SceneObject ProgressRoot { get; set; } = null!;
    [Authored] private SceneObject BadgeObject { get; set; } = null!;
    [Authored] private Label BadgeLabel { get; set; } = null!;

    public void SetEventData(UserChallengeEventData eventData)
    {
        LoadBanner(eventId = eventData.event_id);
        Show(eventData.remaning_time, eventData.count, eventData.count_max);
        BadgeObject.SetActive(eventData.notice_count > 0);
        BadgeLabel.Text = $"{eventData.notice_count}";
    }

    /// <summary>From the challenge that asks for all the event's others. An event without one shows no progress.</summary>
    public void SetAchievementData(ClientAchievementData? achievementData)
    {
        ProgressRoot.SetActive(achievementData is not null);
        if (achievementData is { } all) Show(all.TimeLimit, all.UserConditionCount, all.MasterConditionCount);
    }

    /// <summary>A row that is hidden meanwhile gets its picture when it shows again.</summary>
    public void LoadBanner(int eventId) => WantedPicture.Show(TextureLoader, ImageResourceSetting.Challenge.GetEventBanner(eventId));

    [Callable]
    public void OnClickEventItem()
    {
        if (!NavigationHelper.IsTransition())
            NavigationHelper.GoToScreen<ChallengeEventScreen>(new ChallengeEventScreenParameter { eventId = eventId });
    }

    private void Show(int minutes, int count, int most)
    {
        SetLimit(minutes);
        SetProgress(count, most);
        FinishedIcon.SetActive(most < 1 || count >= most);
    }
}
