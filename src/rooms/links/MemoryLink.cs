namespace ONYR.Rooms;

/// <summary>One line of a <see cref="MemoryNetwork"/>, with the troubles that a real one can have.</summary>
public sealed class MemoryLink : IRoomLink
{
    private readonly MemoryNetwork network;
    private readonly RoomService service;
    private readonly RoomPeer peer;
    private readonly Func<double> delay;

    // A packet of null is the end of the line. One that is due waits for those before it.
    private readonly Queue<(double Due, byte[]? Packet)> up = new(), down = new();
    private bool isEndOnItsWay;

    internal MemoryLink(MemoryNetwork network, RoomService service, int account, string name, Func<double> delay) =>
        (this.network, this.service, this.delay, peer) =
            (network, service, delay, service.Accept(account, name, () => { }));

    public string? EndReason { get; private set; }
    public bool IsRefused { get; private set; }

    /// <summary>Nothing moves in either direction, and nobody is told. What is held back comes in one burst afterwards.</summary>
    public bool IsStalled { get; set; }

    /// <summary>Its client goes on sending, and leaves what is meant for it with the service.</summary>
    public bool IsDeaf { get; set; }

    internal bool IsOver => isEndOnItsWay;

    /// <summary>Breaks the line: what is on its way is lost, and both sides are told at once.</summary>
    public void Cut()
    {
        up.Clear();
        down.Clear();
        EndReason = "the line is cut";
        peer.End();
    }

    /// <summary>Ends a line whose caller isn't known.</summary>
    public void Refuse()
    {
        IsRefused = true;
        Cut();
    }

    public void Send(byte[] packet) => Enter(packet);

    public void Dispose() => Enter(null);

    private void Enter(byte[]? packet)
    {
        up.Enqueue((service.Now + delay(), packet));
        network.Pump();
    }

    public bool TryReceive([NotNullWhen(true)] out byte[]? packet)
    {
        network.Pump();
        packet = null;
        if (!IsDue(down)) return false;
        packet = down.Dequeue().Packet;
        if (packet is null) EndReason ??= "the service has closed the link";
        return packet is not null;
    }

    internal void PumpUp()
    {
        while (IsDue(up))
        {
            if (up.Dequeue().Packet is { } packet) peer.Receive(packet);
            else peer.End();
        }
    }

    internal void PumpDown()
    {
        if (peer.IsClosed)
        {
            isEndOnItsWay = true;
            down.Enqueue((service.Now + delay(), null));
        }
        else if (!IsStalled && !IsDeaf && peer.Take() is { IsEmpty: false } packet) down.Enqueue((service.Now + delay(), packet.ToArray()));
    }

    private bool IsDue(Queue<(double Due, byte[]? Packet)> packets) =>
        !IsStalled && packets.TryPeek(out var next) && next.Due <= service.Now;
}
