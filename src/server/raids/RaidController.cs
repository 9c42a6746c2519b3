namespace ONYR.Server.Raids;

/// <summary>The base of the controllers that serve the members of a raid that has begun.</summary>
public abstract class RaidController : Controller
{
    /// <summary>The host's last snapshot, unread, kept like its raid.</summary>
    [Stored("RaidSnapshot")]
    protected sealed record RaidSnapshot(string Text);

    protected RaidBook Book => field ??= new(Store);

    /// <summary>Refuses strangers.</summary>
    protected (Raid Raid, RaidMember Me) Mine(int number, int count) =>
        Book.Find(number, count) is { } raid && raid.Member(Player.Id) is { } me ? (raid, me)
        : throw new Refusal(Refusal.Unknown, "The player is in no such raid.");

    /// <summary>A member's result is kept under this id.</summary>
    protected static string ResultId(Raid raid) => $"{raid.Number} {raid.Count}";
}
