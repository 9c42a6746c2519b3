
namespace ONYR.Server;

/// <summary>How much a player may spend on coins in a month.</summary>
internal static class SpendingCap
{
    /// <summary>Players who want to be warned are, once a month passes this, in yen.</summary>
    public const int AlertFrom = 10_000;

    /// <summary>By the player's age band; none when there is no cap.</summary>
    public static int? Of(UserPlayerStatus player)
    {
        var now = Clock.Now;
        var age = (now.Year * 12 + now.Month - player.birthYear * 12 - player.birthMonth) / 12;
        return MasterData.PaymentAgeRange?.Values.FirstOrDefault(band => band.min_age <= age && age <= band.max_age)?.cap;
    }
}
