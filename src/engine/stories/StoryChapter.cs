namespace ONYR.Engine;

/// <summary>Books that belong together.</summary>
public sealed record StoryChapter(string Name)
{
    public List<StoryBook> Books { get; } = [];
}
