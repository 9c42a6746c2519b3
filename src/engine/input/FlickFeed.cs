namespace ONYR.Engine;

/// <summary>Gives fingers to the flick recognisers on the objects that they came down on, and on those above.</summary>
internal sealed class FlickFeed
{
    private readonly List<FlickRecogniser> watching = [];

    public void Begin(Touch touch, SceneObject? target)
    {
        foreach (var recogniser in Above(target))
        {
            recogniser.Begin(touch);
            if (!watching.Contains(recogniser)) watching.Add(recogniser);
        }
    }

    /// <summary>A touchpad was swiped sideways: 1 as if a finger had moved to the right, -1 to the left.</summary>
    public static void Swipe(SceneObject target, int way)
    {
        foreach (var recogniser in Above(target)) recogniser.Swipe(way);
    }

    public void Advance(IReadOnlyList<Touch> touches)
    {
        var left = 0;
        for (var i = 0; i < watching.Count; i++)
            if (watching[i].Exists() && watching[i].Advance(touches)) watching[left++] = watching[i];
        watching.RemoveRange(left, watching.Count - left);
    }

    public void Cancel()
    {
        foreach (var recogniser in watching) if (recogniser.Exists()) recogniser.Cancel();
        watching.Clear();
    }

    private static List<FlickRecogniser> Above(SceneObject? target)
    {
        var found = new List<FlickRecogniser>();
        for (var at = target; at is not null; at = at.Parent)
            foreach (var component in at.Components) if (component is FlickRecogniser { Enabled: true } recogniser) found.Add(recogniser);
        return found;
    }
}
