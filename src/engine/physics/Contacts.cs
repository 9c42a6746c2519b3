namespace ONYR.Engine;

/// <summary>Remembers which shapes touch, and tells the components on both objects what has begun, stays and has ended.</summary>
internal sealed class Contacts
{
    private List<Pair> now = [], before = [];
    private HashSet<long> keysNow = [], keysBefore = [];

    private readonly record struct Pair(Collider A, int TicketA, Collider B, int TicketB)
    {
        /// <summary>A number of its own for each two tickets, whichever comes first, and well spread for a hash set.</summary>
        public long Key => Math.Min(TicketA, TicketB) * 0x1_9E37_79B1L + Math.Max(TicketA, TicketB);

        /// <summary>Neither shape was switched off since the pair was found.</summary>
        public bool Stands => A.Ticket == TicketA && B.Ticket == TicketB;
    }

    private enum News { Begin, Stay, End }

    public void Tell(Sweep sweep)
    {
        (now, before, keysNow, keysBefore) = (before, now, keysBefore, keysNow);
        now.Clear();
        keysNow.Clear();
        var near = sweep.ContactPairs();
        var entries = sweep.Entries;
        foreach (var (first, second) in near)
        {
            if (!Footprint.Overlap(entries[first].Shape, entries[second].Shape)) continue;
            var pair = new Pair(entries[first].Collider, entries[first].Ticket, entries[second].Collider, entries[second].Ticket);
            now.Add(pair);
            keysNow.Add(pair.Key);
        }
        foreach (var pair in before)
            if (!keysNow.Contains(pair.Key)) Tell(pair, News.End);
        foreach (var pair in now)
        {
            if (!keysBefore.Contains(pair.Key)) Tell(pair, News.Begin);
            Tell(pair, News.Stay);
        }
    }

    /// <summary>The second side hears of it even when the first one's answer was to vanish, as a shot does.</summary>
    private static void Tell(in Pair pair, News news)
    {
        if (!pair.Stands) return;
        Tell(new Contact(pair.A, pair.B), news);
        Tell(new Contact(pair.B, pair.A), news);
    }

    private static void Tell(Contact contact, News news)
    {
        var components = contact.Mine.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
        {
            var component = components[i];
            if (!component.Has(Hook.Contact) || !component.IsLive) continue;
            try
            {
                if (news == News.Begin) component.ContactBegin(contact);
                else if (news == News.Stay) component.ContactStay(contact);
                else component.ContactEnd(contact);
            }
            catch (Exception e) { Log.Exception(e, component.ToString()); }
        }
    }
}
