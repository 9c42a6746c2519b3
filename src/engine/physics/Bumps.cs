/*
 * Collects contacts through Note and delivers them in Tell, which then empties the list, so a body
 * and contact noted repeatedly in between are reported once.
 */
namespace ONYR.Engine;

/// <summary>Remembers what moving bodies ran into in a step, and tells the components on their objects.</summary>
internal sealed class Bumps
{
    private readonly List<(Rigidbody Body, Contact Contact)> found = [];

    public void Note(Rigidbody? body, Contact contact)
    {
        // Bodies without a component that has the hook are dropped here, so Tell has less to walk.
        if (body is null || body.Wanted is { X: 0, Y: 0, Z: 0 } || !IsListening(body)) return;
        if (!found.Contains((body, contact))) found.Add((body, contact));
    }

    public void Tell()
    {
        // A handler must not cause a new entry through Note: adding during this enumeration makes
        // it throw.
        foreach (var (body, contact) in found)
        {
            var components = body.SceneObject.Components;
            for (var i = 0; i < components.Count; i++)
            {
                var component = components[i];
                if (!component.Has(Hook.Bump) || !component.IsLive) continue;
                // One component's exception is logged, and the others still hear of the contact.
                try { component.Bumped(contact); }
                catch (Exception e) { Log.Exception(e, component.ToString()); }
            }
        }
        found.Clear();
    }

    private static bool IsListening(Rigidbody body)
    {
        var components = body.SceneObject.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].Has(Hook.Bump)) return true;
        return false;
    }
}
