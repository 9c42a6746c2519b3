/*
 * Marks a story as read and sends its rewards, once for each player and story. PlayStory leaves
 * early for a story that was read before, so the mark from Stories is what keeps rewards from
 * being sent twice.
 */
using ONYR.UI.Scenes.Novel;

namespace ONYR.Server.Controllers;

/// <summary>Remembers the stories that the player has seen.</summary>
public sealed class StoryController : Controller
{
    /// <summary>The first time brings the story's rewards into the present box.</summary>
    public PlayStoryResponseData PlayStory(PlayStoryRequestData request)
    {
        var (stories, type) = (new Stories(Store, Player.Id), (StoryType)request.story_type);
        if (stories.WasRead(type, request.story_id)) return new();
        // A story that was read before doesn't get this far, so it can be replayed without this
        // check.
        Refusal.Unless(stories.IsOpen(type, request.story_id), "The story is not open yet.");
        stories.MarkRead(type, request.story_id);
        if (type == StoryType.UNIT) Challenges.Count(Deed.ReadStory);
        // Without a reward table nothing is sent. Id and type must both match, and each matching
        // row becomes a present of its own.
        foreach (var reward in MasterData.StoryReward?.Values ?? Enumerable.Empty<MasterStoryRewardData>())
            if (reward.story_id == request.story_id && reward.story_type == request.story_type)
                Presents.Send(Store, Player.Id, new(reward.goods_type_id, reward.goods_id, reward.amount),
                    Presents.Comment(reward.present_comment_id));
        return new();
    }
}
