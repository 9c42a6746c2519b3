namespace ONYR.Engine;

/// <summary>Gives fingers to the flick recognisers on the objects that they came down on, and on those above.</summary>
internal sealed class FlickFeed
{
    private readonly List<FlickRecogniser> watching = [];

    public void Begin(Touch touch, SceneObject? target)
    {
        for (var at = target; at is not null; at = at.Parent)
            for (var i = 0; i < at.Components.Count; i++)
            {
                if (at.Components[i] is not FlickRecogniser { Enabled: true } recogniser) continue;
                recogniser.Begin(touch);
                if (!watching.Contains(recogniser)) watching.Add(recogniser);
            }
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
}
