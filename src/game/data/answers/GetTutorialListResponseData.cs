namespace ONYR.Data.WebAPI.Tutorial.Response;

public sealed class GetTutorialListResponseData : ApiResponseDataBase
{
    public UserTutorialData[]? tutorial_list;

    /// <summary>How far the player is with one tutorial.</summary>
    public sealed class UserTutorialData
    {
        public int tutorial_id;
        public int progress_id;

        /// <summary>It is still to be played.</summary>
        public bool tutorial_play_flag;
    }
}
