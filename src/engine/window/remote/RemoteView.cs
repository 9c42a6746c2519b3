using System.Globalization;

namespace ONYR.Engine;

/// <summary>
/// What can be seen of the game by name. Targets are "text WORDS" for a label, "object NAME" for an active object, or a position as "X Y".
/// </summary>
internal static class RemoteView
{
    /// <summary>"text WORDS", "object NAME", or either after "no ".</summary>
    public static bool Holds(string condition) =>
        condition.StartsWith("no ") ? PlaceOf(condition[3..]) is null : PlaceOf(condition) is not null;

    /// <summary>The middle of the target in pixels of the game's screen; none while it isn't seen.</summary>
    public static Vector2? PlaceOf(string target)
    {
        var space = target.IndexOf(' ');
        var (kind, name) = (target[..Math.Max(0, space)], target[(space + 1)..]);
        if (kind == "text") return Seen<Label>(label => label.PrintedText.Replace("\n", "").Contains(name)) is { } label ? Middle(label) : null;
        if (kind == "object") return World.Current.Scenes.FindObject(name) is { } found ? Middle(found) : null;
        if (float.TryParse(kind, CultureInfo.InvariantCulture, out var x) && float.TryParse(name, CultureInfo.InvariantCulture, out var y)) return new(x, y);
        throw new ArgumentException($"\"{target}\" is no target: give \"text WORDS\", \"object NAME\" or \"X Y\".");
    }

    /// <summary>The texts that can be read now.</summary>
    public static string Describe() =>
        string.Join(" / ", World.Current.Scenes.Find<Label>().Where(IsSeen).Select(label => label.PrintedText.Replace("\n", "")).Where(text => text.Length > 0).Take(40));

    private static T? Seen<T>(Func<T, bool> fits) where T : Widget => World.Current.Scenes.Find<T>().Find(widget => IsSeen(widget) && fits(widget));

    private static bool IsSeen(Widget widget)
    {
        if (!widget.Enabled || widget.Panel is not { } panel || !panel.Shows(Centre(widget)) || panel.WholeAlpha <= 0.1f) return false;
        for (var at = widget; at is not null; at = at.Above) if (at.Alpha <= 0.1f) return false;
        return true;
    }

    private static Vector2? Middle(SceneObject target) =>
        target.GetComponent<Widget>() is { } widget ? Middle(widget) : OnScreen(target.Transform.Position, target.Layer);

    private static Vector2? Middle(Widget widget) => OnScreen(Centre(widget), (widget.Panel?.SceneObject ?? widget.SceneObject).Layer);

    private static Vector3 Centre(Widget widget) => widget.Transform.FromLocal(new(widget.LocalRect.Centre, 0));

    private static Vector2? OnScreen(Vector3 position, int layer)
    {
        // The last camera that shows it is the one in front.
        var camera = Camera.All.Where(camera => camera.Shows(layer)).MaxBy(camera => camera.Order);
        if (camera is null) return null;
        var place = camera.WorldToScreen(position);
        return new(MathF.Round(place.X), MathF.Round(place.Y));
    }
}
