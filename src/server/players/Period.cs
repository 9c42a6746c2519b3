namespace ONYR.Server.Players;

/// <summary>The time in which something of the tables runs.</summary>
internal readonly record struct Period(DateTime Start, DateTime End)
{
    public Period(string start, string end) : this(TableTime.Read(start) ?? DateTime.MinValue, TableTime.Read(end) ?? DateTime.MaxValue) { }

    public bool IsNow => Start <= Clock.Now && Clock.Now <= End;

    /// <summary>The end that players are told of. What runs for years counts as having none.</summary>
    public DateTime? NearEnd => End < Clock.Now.AddYears(1) ? End : null;

    /// <summary>Cut off where a game's day begins.</summary>
    public Period Before(DateTime day) =>
        ServiceState.LastSecondOf(day.AddDays(-1)) is var last && last < End ? this with { End = last } : this;

    public Period Within(Period other) => new(Start > other.Start ? Start : other.Start, End < other.End ? End : other.End);
}
