namespace ONYR.Engine;

/// <summary>
/// Authored data: the loader fills it, copies take it over, clips may move it.
/// A reference that is not nullable must be in the template.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class AuthoredAttribute(string? name = null) : Attribute
{
    /// <summary>What content calls it, where that is not the property's own name.</summary>
    public string? Name => name;
}

/// <summary>A method that content calls by name: event bindings and animation events.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CallableAttribute : Attribute;

/// <summary>An enumeration that gives the layers 0 to 31 the names that content uses.</summary>
[AttributeUsage(AttributeTargets.Enum)]
public sealed class LayerNamesAttribute : Attribute;

/// <summary>
/// On a static partial property: each running world has a value of its own. It begins as the given constant, else as null
/// where the type allows it, else as an empty object, text or number.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class PerWorldAttribute(object? initial = null) : Attribute
{
    /// <summary>For the generator, which takes it from the source text.</summary>
    public object? Initial => initial;
}
