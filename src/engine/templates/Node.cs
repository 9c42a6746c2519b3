namespace ONYR.Engine;

/// <summary>A piece of authored content: a text, a list, or named entries, and where it stands.</summary>
public sealed class Node(string file, int line)
{
    public string File => file;
    public int Line => line;

    /// <summary>The words of a single value; null for an empty one, a list or entries.</summary>
    public string? Text { get; init; }
    public List<Node>? Items { get; init; }
    public List<KeyValuePair<string, Node>>? Entries { get; init; }

    public bool IsEmpty => Text is null && Items is null && Entries is null;

    /// <summary>The entry of that name, none when there is none.</summary>
    public Node? this[string name]
    {
        get
        {
            foreach (var entry in Entries ?? []) if (entry.Key == name) return entry.Value;
            return null;
        }
    }

    /// <summary>Replaces the entry of that name in its place, or adds it at the end.</summary>
    internal void Put(string name, Node value)
    {
        var index = Entries!.FindIndex(entry => entry.Key == name);
        if (index >= 0) Entries[index] = new(name, value);
        else Entries.Add(new(name, value));
    }

    /// <summary>A copy whose lists and entries can be changed without changing this one.</summary>
    internal Node Copy() => new(file, line)
    {
        Text = Text,
        Items = Items?.ConvertAll(item => item.Copy()),
        Entries = Entries?.ConvertAll(entry => KeyValuePair.Create(entry.Key, entry.Value.Copy())),
    };

    public override string ToString() => Text ?? (Items is not null ? "a list" : Entries is not null ? "entries" : "nothing");
}
