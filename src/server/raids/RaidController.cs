namespace ONYR.Server.Raids;

/// <summary>The base of the controllers that serve the members of a raid that has begun.</summary>
public abstract class RaidController : Controller
{
    protected RaidBook Book => field ??= new(Store);

    /// <summary>Refuses strangers.</summary>
    protected (Raid Raid, RaidMember Me) Mine(int number, int count) =>
        Book.Find(number, count) is { } raid && raid.Member(Player.Id) is { } me ? (raid, me)
        : throw new Refusal(Refusal.Unknown, "The player is in no such raid.");
}
