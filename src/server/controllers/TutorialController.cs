using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;

namespace ONYR.Server.Controllers;

/// <summary>How far the player is with each tutorial.</summary>
public sealed class TutorialController : Controller
{
    /// <summary>With 1, players who have not finished the first tutorial find it finished.</summary>
    public const string SkipSetting = "ONYR_SKIP_TUTORIAL";

    private const string Nameless = "旅人";

    public GetTutorialListResponseData GetTutorialList()
    {
        if (Setting.Get(SkipSetting, "0") == "1") SkipFirstTutorial();
        return new() { tutorial_list = [.. MasterData.Tutorial.Values.Select(row => Progress(row.tutorial_id))] };
    }

    /// <summary>The end of a tutorial brings its rewards once. Those of the first one came with the account.</summary>
    public void SetTutorialProgress(SetTutorialProgressRequestData request)
    {
        var row = MasterData.Tutorial.Values.FirstOrDefault(row => row.tutorial_id == request.tutorial_id)
            ?? throw new Refusal(Refusal.Unknown, "There is no such tutorial.");
        var progress = Progress(row.tutorial_id);
        if (!progress.tutorial_play_flag) return;
        progress.progress_id = Math.Clamp(request.progress_id, 0, row.final_progress_id);
        progress.tutorial_play_flag = progress.progress_id < row.final_progress_id;
        Store.Save(progress, Player.Id, row.tutorial_id);
        if (progress.tutorial_play_flag || row.type_id == (int)TutorialConst.TutorialType.INITIAL_TUTORIAL) return;
        foreach (var reward in MasterData.TutorialClearReward.Values.Where(reward =>
            reward.group_id == row.tutorial_clear_reward_group_id))
            Owned.Give(new(reward.goods_type_id, reward.goods_id, reward.amount));
    }

    /// <summary>It is the tutorial that asks for a name.</summary>
    private void SkipFirstTutorial()
    {
        SetTutorialProgress(
            new() { tutorial_id = TutorialConst.INITIAL_TUTORIAL_ID, progress_id = (int)TutorialConst.TutorialProgress.HOME });
        if (!string.IsNullOrEmpty(Status.name)) return;

        // The way home is straight: the first day's login bonuses go to the present box unseen.
        _ = new LoginBonuses(Store, Player.Id).Receive().ToList();
        Status.name = Nameless;
        SaveStatus();
    }

    private UserTutorialData Progress(int id) =>
        Store.Find<UserTutorialData>(Player.Id, id) ?? new() { tutorial_id = id, tutorial_play_flag = true };
}
