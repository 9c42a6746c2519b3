namespace ONYR.Engine;

/// <summary>Texts may carry tags: "&lt;Character=homura&gt;".</summary>
public static class StoryTags
{
    public const string TAG_NAME_CHARACTER = "Character";

    /// <summary>Who a row is about and how they look: a tag in the look names somebody else than the speaker.</summary>
    public static (string Name, string Look) Character(string name, string look)
    {
        const string open = $"<{TAG_NAME_CHARACTER}=";
        var start = look.IndexOf(open);
        var end = start < 0 ? -1 : look.IndexOf('>', start);
        return end < 0 ? (name, look) : (look[(start + open.Length)..end], look.Remove(start, end - start + 1));
    }
}
