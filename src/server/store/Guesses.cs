namespace ONYR.Server.Storage;

/// <summary>Counts wrong passwords. The tenth locks until the next day begins.</summary>
public class Guesses
{
    private const int MostTries = 10;

    /// <summary>Wrong passwords since the last lock.</summary>
    public int Tries { get; set; }
    public DateTime LockedUntil { get; set; }

    public bool IsLocked => Tries >= MostTries && Clock.Now < LockedUntil;

    public void Miss()
    {
        Tries = Tries % MostTries + 1;
        if (Tries == MostTries) LockedUntil = ServiceState.Today.AddDays(1).AddHours(ServiceState.DayBegins);
    }
}
