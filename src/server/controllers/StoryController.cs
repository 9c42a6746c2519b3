namespace ONYR.Server.Controllers;

/// <summary>Remembers the stories that the player has seen.</summary>
public sealed class StoryController : Controller
{
    [Stored("SeenStory")]
    public sealed class SeenStory { public DateTime At { get; set; } }

    /// <summary>The first time brings the story's rewards into the present box.</summary>
    public PlayStoryResponseData PlayStory(PlayStoryRequestData request)
    {
        var key = Key(request.story_type, request.story_id);
        if (Store.Find<SeenStory>(Player.Id, key) is not null) return new();
        Store.Save(new SeenStory { At = Clock.Now }, Player.Id, key);
        foreach (var reward in MasterData.StoryReward?.Values ?? Enumerable.Empty<MasterStoryRewardData>())
            if (reward.story_id == request.story_id && reward.story_type == request.story_type)
                Presents.Send(Store, Player.Id, new(reward.goods_type_id, reward.goods_id, reward.amount), "物語の褒美");
        return new();
    }

    internal static string Key(int type, long id) => $"{type} {id}";
}
