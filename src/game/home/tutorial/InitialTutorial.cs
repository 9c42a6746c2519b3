using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;

namespace ONYR.UI.Scenes.Myroom;

/// <summary>How far a new player is on the way from the terms of use to his home.</summary>
public static class InitialTutorial
{
    /// <summary>None while the player's tutorials are not loaded.</summary>
    public static UserTutorialData? Row =>
        UserData.TutorialList?.Find(row => MasterOf(row).type_id == (int)TutorialConst.TutorialType.INITIAL_TUTORIAL);

    public static bool IsDue => Row is { tutorial_play_flag: true } row && row.progress_id != MasterOf(row).final_progress_id;

    public static MasterTutorialData MasterOf(UserTutorialData row) => MasterData.Tutorial[row.tutorial_id];

    /// <summary>Tells the server how far a tutorial is.</summary>
    public static Task UpdateProgress(UserTutorialData row) => Task.Empty()
        .ContinueWith(() => TutorialApiClient.SetTutorialProgress(new() { tutorial_id = row.tutorial_id, progress_id = row.progress_id }));

    /// <summary>Ends a tutorial here and on the server.</summary>
    public static Task Finish(UserTutorialData row)
    {
        (row.progress_id, row.tutorial_play_flag) = (MasterOf(row).final_progress_id, false);
        return UpdateProgress(row);
    }
}
