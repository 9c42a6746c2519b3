namespace Engine.Extensions;

/// <summary>Marks exceptions of failures that the player has already been told of. The navigator does not report them again.</summary>
public interface IHandledFailure;
