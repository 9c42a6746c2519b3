namespace ONYR.Battle.Stage;

/// <summary>The short words of a field, which stand for its ground, scenery, start points, exit and walls.</summary>
public sealed record FieldWords(string? Scenery, Vector2? Size, Vector2? Start, Vector2? Exit);
