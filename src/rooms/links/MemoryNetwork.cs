namespace ONYR.Rooms;

/// <summary>
/// Links to a service in the same process, which carry the same bytes as a socket, but on the service's clock and on one thread.
/// Whenever a client uses its link, all packets that are due move on.
/// </summary>
public sealed class MemoryNetwork(RoomService service)
{
    private readonly List<MemoryLink> links = [];
    private double lastSweep;

    /// <summary>The service's computer sleeps: nothing moves, and its clock goes on.</summary>
    public bool IsAsleep { get; set; }

    /// <param name="delay">Seconds that the next packet takes, either way. The order is kept.</param>
    public MemoryLink Dial(int account, string name, Func<double>? delay = null)
    {
        links.Add(new(this, service, account, name, delay ?? (() => 0)));
        return links[^1];
    }

    public void Pump()
    {
        if (IsAsleep) return;
        foreach (var link in links) link.PumpUp();
        if (service.Now - lastSweep >= 1)
        {
            lastSweep = service.Now;
            service.Sweep();
        }
        foreach (var link in links) link.PumpDown();
        links.RemoveAll(link => link.IsOver);
    }
}
