namespace ONYR.UI.Utility.Battle;

/// <summary>Decides what one character aims at.</summary>
public interface ITargetFinder
{
    event EventHandler<TargetChangedEventArgs>? TargetChanged;

    BattleCharacterController Finder { get; }
    ITargetable? Target { get; set; }
    bool Enabled { get; set; }

    /// <summary>The routine that keeps the finder working, for the caller to start on the component.</summary>
    IEnumerator Activate(Component processor);

    /// <summary>Searches once, now, and gives the target.</summary>
    ITargetable? Search();
}

public sealed class TargetChangedEventArgs(ITargetable? target, ITargetable? prevTarget) : EventArgs
{
    public ITargetable? Target => target;
    public ITargetable? PrevTarget => prevTarget;
}
