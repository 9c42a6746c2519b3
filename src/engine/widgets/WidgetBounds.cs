namespace ONYR.Engine;

/// <summary>Measures what widgets cover together.</summary>
public static class WidgetBounds
{
    /// <summary>
    /// The box around all shown widgets on an object and below it, seen from another object; none when there is no such widget.
    /// What a panel below the object clips away does not count.
    /// </summary>
    public static Rect? Of(SceneObject root, Transform seenFrom)
    {
        if (!Matrix4x4.Invert(seenFrom.ToWorld, out var toLocal)) return null;
        var (least, most) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        Add(root, toLocal, ref least, ref most, isRoot: true);
        return most.X < least.X ? null : Rect.Between(least.X, least.Y, most.X, most.Y);
    }

    private static void Add(SceneObject at, in Matrix4x4 toLocal, ref Vector2 least, ref Vector2 most, bool isRoot = false)
    {
        if (!at.ActiveSelf) return;
        if (!isRoot && at.GetComponent<Panel>() is { IsClipping: true } panel)
        {
            Add(panel.View, at.Transform.ToWorld * toLocal, ref least, ref most);
            return;
        }
        for (var i = 0; i < at.Components.Count; i++)
            if (at.Components[i] is Widget { Enabled: true } widget)
                Add(widget.LocalRect, at.Transform.ToWorld * toLocal, ref least, ref most);
        for (var i = 0; i < at.Children.Count; i++) Add(at.Children[i], toLocal, ref least, ref most);
    }

    private static void Add(Rect rect, in Matrix4x4 place, ref Vector2 least, ref Vector2 most)
    {
        for (var corner = 0; corner < 4; corner++)
        {
            var point = Vector3.Transform(new Vector3(corner % 2 == 0 ? rect.X : rect.Right, corner < 2 ? rect.Y : rect.Top, 0), place);
            least = Vector2.Min(least, new(point.X, point.Y));
            most = Vector2.Max(most, new(point.X, point.Y));
        }
    }
}
