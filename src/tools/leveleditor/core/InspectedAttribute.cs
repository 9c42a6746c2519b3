namespace ONYR.Tool.LevelEditor;

/// <summary>A value of a model that the inspector shows, or a method that it offers as a button.</summary>
/// <param name="writes">The record's value that the model writes from it, where that has another name. The inspector hides it.</param>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property | AttributeTargets.Method)]
public sealed class InspectedAttribute(string? writes = null) : Attribute
{
    public string? Writes => writes;

    /// <summary>The method that gives the labels of an index.</summary>
    public string? Choices { get; init; }

    /// <summary>The record's value does nothing while the model doesn't offer its own, and so is hidden then too.</summary>
    public bool IsOnlyHere { get; init; }
}
