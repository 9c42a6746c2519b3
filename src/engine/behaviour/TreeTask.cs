namespace ONYR.Engine;

public enum TreeStatus { Success, Failure, Running }

/// <summary>
/// One node of a behaviour tree. A tree names a task by its class, and gives its authored values in their order: "Attack(2)".
/// Every character has tasks of its own, so they may remember things.
/// </summary>
public abstract class TreeTask
{
    private bool isUnderWay;

    public BehaviourTree Tree { get; internal set; } = null!;

    /// <summary>Once, before its tree's first tick.</summary>
    protected internal virtual void Woken() { }

    /// <summary>Before the first tick of each run.</summary>
    protected virtual void Begin() { }

    /// <summary>Once a frame, until it answers something else than running.</summary>
    protected abstract TreeStatus Tick();

    /// <summary>In each physics step while it runs.</summary>
    protected virtual void Step() { }

    /// <summary>It is given up while it runs.</summary>
    protected virtual void Reset() { }

    protected static TreeStatus StatusOf(bool hasSucceeded) => hasSucceeded ? TreeStatus.Success : TreeStatus.Failure;

    internal TreeStatus Run()
    {
        // An earlier task of this tick may have switched the tree off.
        if (!Tree.IsGoing) return TreeStatus.Running;
        if (!isUnderWay) Begin();
        var status = Tick();
        isUnderWay = status == TreeStatus.Running;
        return status;
    }

    internal void RunStep()
    {
        if (isUnderWay) Step();
    }

    internal void GiveUp()
    {
        if (isUnderWay) Reset();
        isUnderWay = false;
    }
}
