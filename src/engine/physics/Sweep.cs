using System.Runtime.InteropServices;

namespace ONYR.Engine;

/// <summary>
/// The broad phase: finds the shapes that are near each other. They are kept in order along z, the long side of a field,
/// so that each is compared with its neighbours only; from step to step the order hardly changes.
/// </summary>
internal sealed class Sweep(LayerTable layers)
{
    private readonly List<Entry> entries = [];
    private readonly List<Bounds> order = [];
    private readonly List<(int, int)> pairs = [];

    public struct Entry
    {
        public Collider Collider;
        public int Ticket;
        public Footprint Shape;

        /// <summary>For a solid shape, the body that moves it.</summary>
        public Rigidbody? Body;
    }

    [Flags]
    public enum Role { None = 0, Solid = 1, Pushable = 2, Trigger = 4, Listening = 8 }

    private record struct Bounds(
        int Index, Vector2 Min = default, Vector2 Max = default, int Layer = 0, int Meets = 0, Role Role = Role.None);

    /// <summary>May hold shapes that were switched off since the last step.</summary>
    public Span<Entry> Entries => CollectionsMarshal.AsSpan(entries);

    public void Add(Collider collider, int ticket)
    {
        order.Add(new(entries.Count));
        entries.Add(new() { Collider = collider, Ticket = ticket });
    }

    /// <summary>The solid shapes that may block each other when none moves further than the margin.</summary>
    public ReadOnlySpan<(int, int)> SolidPairs(float margin) => Pairs(solidOnly: true, margin, Role.Pushable);

    /// <summary>The shapes that may touch, of which one is a trigger and one has somebody to tell.</summary>
    public ReadOnlySpan<(int, int)> ContactPairs() => Pairs(solidOnly: false, 0, Role.Trigger | Role.Listening);

    private ReadOnlySpan<(int, int)> Pairs(bool solidOnly, float margin, Role needed)
    {
        DropSwitchedOff();
        var all = CollectionsMarshal.AsSpan(order);
        foreach (ref var bounds in all) Measure(ref bounds, solidOnly, margin);
        Sort(all);
        pairs.Clear();
        for (var i = 0; i < all.Length; i++)
        {
            var one = all[i];
            if (one.Meets == 0) continue;
            for (var j = i + 1; j < all.Length && all[j].Min.Y <= one.Max.Y; j++)
            {
                ref var other = ref all[j];
                var isNear = other.Min.X <= one.Max.X & one.Min.X <= other.Max.X;
                if (isNear & (one.Meets & other.Layer) != 0 & ((one.Role | other.Role) & needed) == needed)
                    pairs.Add((one.Index, other.Index));
            }
        }
        return CollectionsMarshal.AsSpan(pairs);
    }

    private void Measure(ref Bounds bounds, bool solidOnly, float margin)
    {
        ref var entry = ref Entries[bounds.Index];
        var collider = entry.Collider;
        var isTrigger = collider.IsTrigger;
        if (solidOnly && isTrigger)
        {
            bounds.Layer = bounds.Meets = 0;
            return;
        }
        entry.Shape = collider.Footprint;
        var role = isTrigger ? Role.Trigger : Role.Solid;
        if (solidOnly)
        {
            entry.Body = collider.AttachedBody is { IsLive: true } body ? body : null;
            if (entry.Body is { }) role |= Role.Pushable;
        }
        else if (IsListening(collider.SceneObject)) role |= Role.Listening;
        var reach = entry.Shape.Reach + new Vector2(margin);
        var layer = collider.SceneObject.Layer;
        bounds = new(bounds.Index, entry.Shape.Centre - reach, entry.Shape.Centre + reach, 1 << layer, layers.MetBy(layer), role);
    }

    private static bool IsListening(SceneObject owner)
    {
        var components = owner.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].Has(Hook.Contact)) return true;
        return false;
    }

    private static void Sort(Span<Bounds> all)
    {
        for (var i = 1; i < all.Length; i++)
        {
            var moved = all[i];
            var at = i;
            for (; at > 0 && all[at - 1].Min.Y > moved.Min.Y; at--) all[at] = all[at - 1];
            all[at] = moved;
        }
    }

    private void DropSwitchedOff()
    {
        for (var gone = entries.Count - 1; gone >= 0; gone--)
        {
            if (Entries[gone].Ticket == Entries[gone].Collider.Ticket) continue;
            entries.RemoveAt(gone);
            for (var i = order.Count - 1; i >= 0; i--)
            {
                if (order[i].Index == gone) order.RemoveAt(i);
                else if (order[i].Index > gone) CollectionsMarshal.AsSpan(order)[i].Index--;
            }
        }
    }
}
