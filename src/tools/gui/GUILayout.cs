namespace Engine.Extensions;

/// <summary>The open groups of the running GUI pass: where the next widget goes, and on which surface.</summary>
internal sealed class GUILayout
{
    /// <param name="Corner">Where its first widget goes.</param>
    /// <param name="Origin">What rectangles count from.</param>
    /// <param name="IsFloating">It takes no room in the group around it.</param>
    private record struct Group(GUISurface Surface, Vector2 Corner, Vector2 Origin, bool IsRow, bool IsFloating, GUIScroll? Scroll)
    {
        public Vector2 Used;
        public readonly Vector2 Next => Corner + (IsRow ? new Vector2(Used.X, 0) : new Vector2(0, Used.Y));
    }

    private readonly List<Group> groups = [];

    public GUISkin UsualSkin { get; } = new();
    public GUISkin? Skin { get; set; }
    public bool IsEnabled { get; set; }
    public bool HasChanged { get; set; }
    public GUISurface Surface => groups[^1].Surface;

    /// <summary>What the innermost group covers so far.</summary>
    public Vector2 Used => groups[^1].Used;

    public void Begin(GUISurface surface)
    {
        groups.Clear();
        groups.Add(new(surface, default, default, IsRow: false, IsFloating: true, null));
        (Skin, IsEnabled, HasChanged) = (null, true, false);
        surface.Begin();
    }

    public void OpenRow() => groups.Add(new(Surface, groups[^1].Next, groups[^1].Origin, IsRow: true, IsFloating: false, null));

    public void OpenArea(Rect rect)
    {
        var corner = groups[^1].Origin + new Vector2(rect.X, rect.Y);
        groups.Add(new(Surface, corner, corner, IsRow: false, IsFloating: true, null));
    }

    public void OpenScroll(GUIScroll scroll)
    {
        groups.Add(new(scroll.Inside, default, default, IsRow: false, IsFloating: true, scroll));
        scroll.Inside.Begin();
    }

    public void Close()
    {
        var group = groups[^1];
        groups.RemoveAt(groups.Count - 1);
        if (!group.IsFloating) Reserve(group.Used);
        if (group.Scroll is null) return;
        group.Surface.End();
        group.Scroll.Close(group.Used.Y);
    }

    /// <summary>Takes room in the innermost group. The rectangle counts from the same origin as those of the caller.</summary>
    public Rect Reserve(Vector2 size)
    {
        var group = groups[^1];
        var at = group.Next - group.Origin;
        group.Used = group.IsRow
            ? new(group.Used.X + size.X, Math.Max(group.Used.Y, size.Y))
            : new(Math.Max(group.Used.X, size.X), group.Used.Y + size.Y);
        groups[^1] = group;
        return new(at.X, at.Y, size.X, size.Y);
    }

    public void Space(float units) => Reserve(groups[^1].IsRow ? new(units, 0) : new(0, units));

    /// <summary>Where a caller's rectangle lies on the surface, with a gap to its neighbours.</summary>
    public Rect OnSurface(Rect rect, float gap = 0)
    {
        var origin = groups[^1].Origin;
        return new(origin.X + rect.X + gap, origin.Y + rect.Y + gap, Math.Max(1, rect.Width - 2 * gap), Math.Max(1, rect.Height - 2 * gap));
    }
}
