using ONYR.Data.WebAPI.BigBattleMatching.Response;

namespace ONYR.Server.Controllers;

/// <summary>Players and the rooms of their raids.</summary>
public sealed class BigBattleMatchingController : Controller
{
    /// <summary>Nobody is in a raid yet.</summary>
    public CheckJoinRoomResponseData CheckJoinRoom() => new();
}
