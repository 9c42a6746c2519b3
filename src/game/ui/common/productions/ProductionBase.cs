namespace ONYR.UI.Common;

/// <summary>The root of a sequence of productions. It can be skipped once, and waits out of view instead of being hidden.</summary>
public abstract partial class ProductionBase : ComponentBase
{
    private const float OutOfView = 1000;

    private bool isSkip;

    /// <summary>The height at which it is shown.</summary>
    [Authored] public float ActivePositionY { get; set; }

    /// <summary>Nobody sets it at present.</summary>
    public Action? OnSkip { get; set; }

    public virtual void StartProduction() { }

    /// <summary>Nobody calls it at present.</summary>
    public virtual void EndProduction() { }

    public void Skip()
    {
        if (isSkip) return;
        isSkip = true;
        ExecuteSkip();
        OnSkip?.Invoke();
    }

    public virtual void ExecuteSkip() { }
    public virtual void Active() => Transform.SetLocalY(ActivePositionY);
    public virtual void InActive() => Transform.SetLocalY(OutOfView);
}
