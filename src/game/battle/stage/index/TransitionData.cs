namespace ONYR.Battle.Stage;

/// <summary>An exit from one battle field to another. Only where it leads and its area are read at present.</summary>
public sealed class TransitionData
{
    public int BattleFieldIndex { get; set; }
    public int ToBattleFieldIndex { get; set; }

    /// <summary>The area that the player steps into; none until the stage's colliders are made.</summary>
    public SceneObject? ColliderObject { get; set; }

    /// <summary>The start points there.</summary>
    public int ToPlayerSetPositionGroupIndex { get; set; }
    public bool IsActive { get; set; }
}

/// <summary>The exits of one battle field.</summary>
public sealed record TransitionDataGroup(int BattleFieldIndex, TransitionData[] TransitionDataArray);

/// <summary>An exit that leads towards a field, and how many exits lie on that way.</summary>
public readonly record struct ReachableTransitionData(TransitionData transitionData, int depth);
