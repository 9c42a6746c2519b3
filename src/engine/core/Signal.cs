namespace ONYR.Engine;

/// <summary>A call that content binds: a component's method by name, with an argument of its own or the signal's.</summary>
public sealed record Binding(Component Target, string Method, object? Argument = null);

/// <summary>
/// An event that content and code can listen to. Handlers run in the order in which they were added;
/// one that throws is logged and the others still get their turn. Handlers may change the list while it runs.
/// </summary>
public class Signal
{
    private object[] handlers = [];

    public bool HasHandlers => handlers.Length > 0;

    /// <summary>The bindings that came from content or were added by method name.</summary>
    public IEnumerable<Binding> Bindings => handlers.OfType<Binding>();

    public void Add(Action handler) => AddHandler(handler);
    public void Add(Component target, string method) => AddHandler(new Binding(target, method));
    public void Add(Binding binding) => AddHandler(binding);
    public void Remove(Action handler) => RemoveHandler(handler);

    /// <summary>Adds a handler at the end of the list, removing an earlier copy of it.</summary>
    public void AddOnce(Action handler) => AddHandlerOnce(handler);

    /// <summary>Replaces all handlers with this one.</summary>
    public void Set(Action handler) => handlers = [handler];

    public void Clear() => handlers = [];

    public void Raise() => Raise(null);

    protected void AddHandler(object handler) => handlers = [.. handlers, handler];

    protected void AddHandlerOnce(object handler)
    {
        RemoveHandler(handler);
        AddHandler(handler);
    }

    protected void RemoveHandler(object handler)
    {
        var index = Array.IndexOf(handlers, handler);
        if (index >= 0) handlers = [.. handlers[..index], .. handlers[(index + 1)..]];
    }

    protected void Raise(object? argument)
    {
        foreach (var handler in handlers)
        {
            if (handler is Binding binding) Call(binding, argument);
            else
            {
                try { Call(handler, argument); }
                catch (Exception e) { Log.Exception(e); }
            }
        }
    }

    protected virtual void Call(object handler, object? argument) => ((Action)handler)();

    private static void Call(Binding binding, object? argument)
    {
        if (!binding.Target.Exists()) return;
        if (Callables.Find(binding.Target.GetType(), binding.Method) is { } callable)
            callable.Call(binding.Target, binding.Argument ?? argument);
        else Log.Error($"{binding.Target} has no callable method \"{binding.Method}\".");
    }
}

/// <summary>A signal that carries a value.</summary>
public sealed class Signal<T> : Signal
{
    public void Add(Action<T> handler) => AddHandler(handler);
    public void AddOnce(Action<T> handler) => AddHandlerOnce(handler);
    public void Remove(Action<T> handler) => RemoveHandler(handler);
    public void Raise(T value) => base.Raise(value);

    protected override void Call(object handler, object? argument)
    {
        if (handler is Action<T> typed) typed((T)argument!);
        else base.Call(handler, argument);
    }
}
