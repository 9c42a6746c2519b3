namespace ONYR.Engine;

// How its components are added and found, and those of what lies below and above it.
public sealed partial class SceneObject
{
    public T AddComponent<T>() where T : Component, new() => Add(new T());

    public Component AddComponent(Type type) => Add((Component)Activator.CreateInstance(type)!);

    private T Add<T>(T component) where T : Component
    {
        Attach(component);
        if (!ActiveInHierarchy) return component;
        Announce(component);
        Refresh(component);
        return component;
    }

    /// <summary>Adds a component without running its hooks; activation runs them.</summary>
    internal void Attach(Component component)
    {
        component.SceneObject = this;
        components.Add(component);
    }

    public T? GetComponent<T>() where T : class
    {
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T { } found) return found;
        return null;
    }

    public Component? GetComponent(Type type) => components.Find(type.IsInstanceOfType);

    public List<T> GetComponents<T>() where T : class => [.. components.OfType<T>()];

    /// <summary>The first component of the type on this object or its descendants, depth first.</summary>
    public T? GetComponentInChildren<T>(bool includeInactive = false) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return null;
        if (GetComponent<T>() is { } own) return own;
        for (var i = 0; i < children.Count; i++)
            if (children[i].GetComponentInChildren<T>(includeInactive) is { } found) return found;
        return null;
    }

    public List<T> GetComponentsInChildren<T>(bool includeInactive = false) where T : class
    {
        var found = new List<T>();
        Collect(found, includeInactive);
        return found;
    }

    /// <summary>Adds all on this object and below it to the list, parents before their children.</summary>
    public void Collect<T>(List<T> found, bool includeInactive) where T : class
    {
        if (!includeInactive && !ActiveInHierarchy) return;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is T component) found.Add(component);
        for (var i = 0; i < children.Count; i++) children[i].Collect(found, includeInactive);
    }

    /// <summary>The nearest component of the type on this object or its ancestors.</summary>
    public T? GetComponentInParent<T>() where T : class
    {
        for (var at = this; at is not null; at = at.Parent)
            if (at.GetComponent<T>() is { } found) return found;
        return null;
    }

    /// <summary>Finds an object by its path from this one, such as "Frame/Title" or "../Ok".</summary>
    public SceneObject? Find(string path)
    {
        var at = this;
        foreach (var name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            if (name == ".") continue;
            var next = name == ".." ? at.Parent : at.children.Find(child => child.Name == name);
            if (next is null) return null;
            at = next;
        }
        return at;
    }

    /// <summary>Runs a callable method on every component of this object that has it. Nothing happens when none does.</summary>
    public void Send(string method, object? argument = null)
    {
        for (var i = 0; i < components.Count; i++)
            if (Callables.Find(components[i].GetType(), method) is { } callable) callable.Call(components[i], argument);
    }
}
