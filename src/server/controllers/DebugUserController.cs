using ONYR.Data.WebAPI.Debug.User.Request;
using static ONYR.Data.WebAPI.Debug.User.UserApiClient;
using static ONYR.Data.WebAPI.Tutorial.Response.GetTutorialListResponseData;

namespace ONYR.Server.Controllers;

/// <summary>
/// Puts players back to the beginning, for developers. Callers need not prove who they are, so that a server only does it
/// where it was told to: ONYR_DEBUG_PAGES=1.
/// </summary>
public sealed class DebugUserController : Controller
{
    /// <summary>The account stays, with the devices that may use it, and has what a new one has.</summary>
    [Open]
    public void DeleteUserDataClient(DeleteUserDataClientRequestData request)
    {
        var account = Find(request.user_id);
        Store.DeleteAllBut<Account, Device>(account.Id);
        NewPlayer.Furnish(Store, account);
    }

    [Open]
    public ClearTutorialApiResponse ClearTutorialClient(ClearTutorialClientRequestData request)
    {
        var account = Find(request.user_id);
        foreach (var row in MasterData.Tutorial.Values)
            Store.Save(new UserTutorialData { tutorial_id = row.tutorial_id, progress_id = row.final_progress_id }, account.Id,
                row.tutorial_id);
        return new();
    }

    private Account Find(long id) => Store.Find<Account>(id) ?? throw new Refusal(Refusal.Unknown, "There is no such player.");
}
