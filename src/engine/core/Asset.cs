namespace ONYR.Engine;

/// <summary>Content that many objects may use. Copies of a template share it; destroying it frees what it holds.</summary>
public abstract class Asset : EngineObject
{
    internal sealed override void End()
    {
        IsGone = true;
        World.Guard(Freed);
    }

    /// <summary>Frees memory or handles that the asset holds. Called once.</summary>
    protected virtual void Freed() { }
}
