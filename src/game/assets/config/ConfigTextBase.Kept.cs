namespace Plovak.Brova.Client.Config;

public interface IConfigText;

/// <summary>
/// Settings from a text that comes with the program, one "key = value" a line. Derive a class, name the text, and give each setting a
/// property.
/// </summary>
public abstract partial class ConfigTextBase<T> : IConfigText where T : ConfigTextBase<T>, new()
{
    private Dictionary<string, string>? parameters;

    protected virtual IReadOnlyList<string> SeparatorKeys => ["="];
    protected virtual IReadOnlyList<string> CommentOutKeys => ["#", ";", "//"];
    protected abstract string ResourcePath { get; }
}
