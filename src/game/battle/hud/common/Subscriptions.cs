namespace ONYR.UI.Utility.Battle;

/// <summary>
/// Remembers the events that somebody listens to, so that all of them can be left when the subject changes or the listener ends.
/// </summary>
public sealed class Subscriptions
{
    private readonly List<Action> leaves = [];

    /// <summary>Listens once, however often it is asked to.</summary>
    public void Add(Action join, Action leave)
    {
        leave();
        join();
        leaves.Add(leave);
    }

    public void Clear()
    {
        foreach (var leave in leaves) leave();
        leaves.Clear();
    }
}
