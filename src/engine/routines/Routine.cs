namespace ONYR.Engine;

public enum RoutineState
{
    Running, Finished, Failed, Stopped,
    /// <summary>It never ran, since its owner's object was not active.</summary>
    Refused,
}

/// <summary>The handle of a started routine. It always ends and says how; whoever yields it goes on then.</summary>
public sealed class Routine : IWait
{
    private readonly RoutineRunner runner;

    internal Routine(RoutineRunner runner, Component owner, string? name)
    {
        this.runner = runner;
        Owner = owner;
        Name = name;
    }

    public RoutineState State { get; internal set; }
    public Component Owner { get; }
    public string? Name { get; }

    /// <summary>What ended a failed routine.</summary>
    public Exception? Error { get; internal set; }

    public bool IsRunning => State == RoutineState.Running;
    bool IWait.IsOver => State != RoutineState.Running;

    internal IEnumerator? Steps;
    internal object? Wait;
    internal int Slot = -1;
    internal bool IsStepping;

    /// <summary>Another routine has yielded it.</summary>
    internal bool IsAwaited;

    /// <summary>The runner's frame in which it began to wait for an answer.</summary>
    internal int AskedIn;

    internal Routine? NextOfOwner;
    internal Routine? PreviousOfOwner;

    /// <summary>Stops the routine and its nested routines at once. A step that is running still finishes.</summary>
    public void Stop() => runner.Stop(this);
}
