namespace ONYR.Engine;

/// <summary>
/// Marks exceptions of failures that the player has already been told of. They end a routine, and nobody reports them again.
/// </summary>
public interface IHandledFailure;
