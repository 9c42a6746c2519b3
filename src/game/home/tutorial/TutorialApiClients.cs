namespace ONYR.Data.WebAPI
{
    /// <summary>How far the player is with the tutorials.</summary>
    public sealed class TutorialApiClient : BaseAPI<TutorialApiClient>
    {
        public override string ControllerName => "tutorial";

        public static ApiCall<GetTutorialListResponseData> GetTutorialList(Action<GetTutorialListResponseData>? callback) =>
            Post("get_tutorial_list", callback);
        public static ApiCall SetTutorialProgress(SetTutorialProgressRequestData param) => Post("set_tutorial_progress", param);
    }

    /// <summary>Tells which stories were played.</summary>
    public sealed class StoryApiClient : BaseAPI<StoryApiClient>
    {
        public override string ControllerName => "story";

        public static ApiCall<PlayStoryResponseData> PlayStory(PlayStoryRequestData param) =>
            Post<PlayStoryResponseData>("play_story", param, null);
    }

    /// <summary>Tells how the player answered the wish for a review. An answer that doesn't arrive troubles nobody.</summary>
    public sealed class ReviewApiClient : BaseAPI<ReviewApiClient>
    {
        public override string ControllerName => "review";

        public static ApiCall<SendReviewResultResponseData> SendReviewResult(SendReviewResultRequestData param) =>
            Post<SendReviewResultResponseData>("send_review_result", param, null, _ => false);
    }
}

namespace ONYR.Data.WebAPI.Tutorial.Request
{
    public sealed class SetTutorialProgressRequestData : ApiRequestDataBase { public int tutorial_id, progress_id; }
}

namespace ONYR.Data.WebAPI.Story
{
    /// <summary>The type is 1 for a raid's story, 2 for a unit's, 3 for all others.</summary>
    public sealed class PlayStoryRequestData : ApiRequestDataBase
    {
        public long story_id;
        public int story_type;
    }

    public sealed class PlayStoryResponseData : ApiResponseDataBase;
}

namespace ONYR.Data.WebAPI.Review
{
    public enum ReviewStatus { YES = 1, NO = 2 }

    public enum ReviewTrigger { NONE = -1, GACHA = 1 }

    public sealed class SendReviewResultRequestData : ApiRequestDataBase { public int review_status, review_trigger_type; }

    public sealed class SendReviewResultResponseData : ApiResponseDataBase;
}
