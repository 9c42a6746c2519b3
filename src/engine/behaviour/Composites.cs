namespace ONYR.Engine;

/// <summary>A task that runs others, one at a time.</summary>
internal abstract class Composite(TreeTask[] children) : TreeTask
{
    protected TreeTask[] Children => children;

    protected override void Step()
    {
        foreach (var child in children) child.RunStep();
    }

    protected override void Reset()
    {
        foreach (var child in children) child.GiveUp();
    }
}

/// <summary>Goes on to the next child for as long as they give one answer: success for a sequence, failure for "first".</summary>
internal class InTurn(TreeTask[] children, TreeStatus goesOn) : Composite(children)
{
    private int at;

    protected override void Begin() => at = 0;

    protected override TreeStatus Tick()
    {
        for (; at < Children.Length; at++)
            if (Children[at].Run() is var status && status != goesOn) return status;
        return goesOn;
    }
}

/// <summary>Draws a child by weight; when that one fails, another.</summary>
internal sealed class ByLot(TreeTask[] children, float[] weights) : InTurn(children, TreeStatus.Failure)
{
    protected override void Begin()
    {
        base.Begin();
        var left = weights.Sum();
        for (var place = 0; place < weights.Length - 1; place++)
        {
            var drawn = place;
            for (var lot = RandomRange.Float(0, left); drawn < weights.Length - 1 && lot > weights[drawn]; drawn++) lot -= weights[drawn];
            (Children[place], Children[drawn], weights[place], weights[drawn]) =
                (Children[drawn], Children[place], weights[drawn], weights[place]);
            left -= weights[place];
        }
    }
}

/// <summary>Runs its child again whatever it answers, at most once a frame: for ever, or a number of times.</summary>
internal sealed class Repeating(TreeTask child, int times) : Composite([child])
{
    private int done;

    protected override void Begin() => done = 0;

    protected override TreeStatus Tick() =>
        Children[0].Run() != TreeStatus.Running && times > 0 && ++done == times ? TreeStatus.Success : TreeStatus.Running;
}

/// <summary>Succeeds when its child fails, and gives the wanted answer when that succeeds.</summary>
internal sealed class Answering(TreeTask child, TreeStatus forSuccess) : Composite([child])
{
    protected override TreeStatus Tick() => Children[0].Run() switch
    {
        TreeStatus.Success => forSuccess,
        TreeStatus.Failure => TreeStatus.Success,
        _ => TreeStatus.Running,
    };
}

/// <summary>Runs its child, but breaks it off with success when a condition holds or the time is up.</summary>
internal sealed class Limited(TreeTask child, TreeTask? until, Vector2 seconds) : Composite(until is null ? [child] : [child, until])
{
    private double end;

    protected override void Begin() => end = Clock.Time + RandomRange.Float(seconds.X, seconds.Y);

    protected override TreeStatus Tick()
    {
        var status = Clock.Time >= end || until?.Run() == TreeStatus.Success ? TreeStatus.Success : Children[0].Run();
        if (status != TreeStatus.Running) Reset();
        return status;
    }
}

/// <summary>Fails for some seconds after each success of its child.</summary>
internal sealed class Resting(TreeTask child, Vector2 seconds) : Composite([child])
{
    private double readyAt;

    protected override TreeStatus Tick()
    {
        if (Clock.Time < readyAt) return TreeStatus.Failure;
        var status = Children[0].Run();
        if (status == TreeStatus.Success) readyAt = Clock.Time + RandomRange.Float(seconds.X, seconds.Y);
        return status;
    }
}

/// <summary>A leaf that is all in one function.</summary>
internal sealed class Leaf(Func<TreeStatus> tick) : TreeTask
{
    protected override TreeStatus Tick() => tick();
}
