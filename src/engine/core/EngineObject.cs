namespace ONYR.Engine;

/// <summary>
/// Anything the engine owns: scene objects, components and assets. Ask <see cref="EngineObjects.Exists"/> before using a kept reference.
/// </summary>
public abstract class EngineObject
{
    private static int lastInstanceId;

    /// <summary>Unique in this run and never 0.</summary>
    public int InstanceId { get; } = System.Threading.Interlocked.Increment(ref lastInstanceId);

    public virtual string Name { get; set; } = "";

    internal bool IsGone { get; private protected set; }

    /// <summary>Ends the object's existence; called once.</summary>
    internal abstract void End();

    public override string ToString() => $"{GetType().Name} \"{Name}\"";
}
