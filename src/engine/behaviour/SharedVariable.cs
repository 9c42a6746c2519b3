namespace ONYR.Engine;

/// <summary>A value that the tasks of one tree share by its name, and that code outside can reach too.</summary>
public abstract class SharedVariable
{
    /// <summary>Empty for a value that only one task has.</summary>
    public string Name { get; internal set; } = "";

    public abstract object? GetValue();
    public abstract void SetValue(object? value);
}

/// <summary>A whole number of a tree. It is written as a number, or as the name of a variable, which starts at 0.</summary>
public sealed class SharedInt : SharedVariable, IParsable<SharedInt>
{
    public int Value { get; set; }

    public override object GetValue() => Value;
    public override void SetValue(object? value) => Value = value as int? ?? 0;

    public static SharedInt Parse(string text, IFormatProvider? provider = null) =>
        TryParse(text, provider, out var value) ? value : throw new FormatException($"\"{text}\" is neither a whole number nor a name.");

    public static bool TryParse(string? text, IFormatProvider? provider, [MaybeNullWhen(false)] out SharedInt value)
    {
        value = int.TryParse(text, out var number) ? new() { Value = number }
            : text is [var first, ..] && char.IsLetter(first) && text.All(char.IsLetterOrDigit) ? new() { Name = text } : null;
        return value is not null;
    }
}
