namespace ONYR.UI.Common.Base;

/// <summary>
/// A window that has to be dealt with before anything else. The back key leaves alone what lies behind it, and a new start of the game,
/// which would ask or tell the same again, closes it.
/// </summary>
public abstract class BlockingWindow : UnmanagedWindowBase, IClickGate
{
    private readonly BackKeyInterrupt backKey;

    protected BlockingWindow() => backKey = new(this, () => false);

    /// <summary>Once it is answered, a second click is dead and silent.</summary>
    bool IClickGate.LetsClicksThrough => IsWanted;

    public sealed override bool IsClosedByReset => true;

    protected override void OnEnabled() => backKey.Add();

    protected override void OnDisabled()
    {
        backKey.Remove();
        base.OnDisabled();
    }
}
