namespace ONYR.Engine;

/// <summary>
/// What can be seen of the game by name. Targets are "text WORDS" for a label, "object NAME" for an active object,
/// or "X Y" in layout units from the middle of the screen.
/// </summary>
internal static class RemoteView
{
    /// <summary>Whether a target is seen, or "sound CUE" plays; with "no " before it the opposite.</summary>
    public static bool Holds(string condition) =>
        condition.StartsWith("no ") ? !Holds(condition[3..])
        : condition.StartsWith("sound ") ? World.Current.Scenes.Find<SoundSource>()
            .Exists(source => source.Status == SoundStatus.Playing && source.CueName == condition[6..])
        : PlaceOf(condition) is not null;

    /// <summary>The middle of the target in pixels of the game's screen; null while it isn't seen.</summary>
    public static Vector2? PlaceOf(string target) => Point(target) ?? (Find(target) is { } found ? Middle(found) : null);

    /// <summary>The same, but none while a touch there would reach something else.</summary>
    public static Vector2? ReachablePlaceOf(string target)
    {
        if (Point(target) is { } point) return point;
        if (Find(target) is not { } found || Middle(found) is not { } place || TouchTest.At(place) is not { } hit) return null;
        if (hit.Object.GetComponentInParent<IClickGate>() is { LetsClicksThrough: false }
            || World.State<TouchEvents>().IsEcho(hit.Object, place, Clock.UnscaledTime)) return null;
        return IsWithin(found, hit.Object) || IsWithin(hit.Object, found) ? place : null;
    }

    /// <summary>The texts that can be read now.</summary>
    public static string Describe() =>
        string.Join(" / ", World.Current.Scenes.Find<Label>().Where(IsSeen).Select(Words).Where(text => text.Length > 0).Take(40));

    private static Vector2? Point(string target) =>
        target.Split(' ') is [var x, var y] && float.TryParse(x, out var across) && float.TryParse(y, out var up)
            ? GameScreen.Size / 2 + new Vector2(across, up) * (GameScreen.Width / GameScreen.LayoutWidth)
            : null;

    private static SceneObject? Find(string target)
    {
        if (target.StartsWith("object ")) return FindObject(target[7..]);
        if (target.StartsWith("text "))
            return World.Current.Scenes.Find<Label>().Find(label => IsSeen(label) && Words(label).Contains(target[5..]))?.SceneObject;
        throw new ArgumentException($"\"{target}\" is no target: give \"text WORDS\", \"object NAME\" or \"X Y\".");
    }

    /// <summary>Where several have one name, "UserRankUpConfirmWindow/Ok" tells below which object it lies.</summary>
    private static SceneObject? FindObject(string name) => name.Split('/', 2) is [var top, var path]
        ? World.Current.Scenes.FindObjects(top).Select(found => found.Find(path))
            .FirstOrDefault(below => below is { ActiveInHierarchy: true })
        : World.Current.Scenes.FindObject(name);

    private static string Words(Label label) => label.PrintedText.Replace("\n", "");

    private static bool IsSeen(Widget widget)
    {
        if (!widget.Enabled || widget.Panel is not { } panel || !panel.Shows(Centre(widget)) || panel.WholeAlpha <= 0.1f) return false;
        for (var at = widget; at is not null; at = at.Above) if (at.Alpha <= 0.1f) return false;
        return true;
    }

    private static bool IsWithin(SceneObject below, SceneObject above)
    {
        for (var at = below; at is not null; at = at.Parent) if (at == above) return true;
        return false;
    }

    private static Vector3 Centre(Widget widget) => widget.Transform.FromLocal(new(widget.LocalRect.Centre, 0));

    private static Vector2? Middle(SceneObject target)
    {
        var widget = target.GetComponent<Widget>();
        var layer = (widget?.Panel?.SceneObject ?? target).Layer;
        // The last camera that shows it is the one in front.
        if (Camera.All.Where(camera => camera.Shows(layer)).MaxBy(camera => camera.Order) is not { } camera) return null;
        var place = camera.WorldToScreen(widget is null ? target.Transform.Position : Centre(widget));
        return new(MathF.Round(place.X), MathF.Round(place.Y));
    }
}
