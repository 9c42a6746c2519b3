namespace ONYR.Rooms;

/// <summary>The service's time as a client reckons it: by the quickest of the last answers, and never running backwards.</summary>
internal sealed class SharedClock(Func<double> own)
{
    private const int Kept = 8;

    private readonly Queue<(double Trip, double Offset)> answers = new();
    private double offset = 1;
    private double latest;

    public double Now => latest = Math.Max(latest, own() + offset);

    /// <summary>A new link may lead to another service, or to one that has started anew.</summary>
    public void Start(double serviceTime)
    {
        answers.Clear();
        (offset, latest) = (serviceTime - own(), 0);
    }

    public void Answered(double asked, double serviceTime)
    {
        var now = own();
        answers.Enqueue((now - asked, serviceTime - (asked + now) / 2));
        if (answers.Count > Kept) answers.Dequeue();
        offset = answers.Min().Offset;
    }
}
