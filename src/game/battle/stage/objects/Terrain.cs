namespace ONYR.Battle.Stage;

/// <summary>Level ground around its object.</summary>
public sealed class Terrain : Component
{
    /// <summary>Width and length.</summary>
    [Authored] public Vector2 Size { get; set; }
}
