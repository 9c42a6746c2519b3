/*
 * Passes fingers to recognisers and keeps a list of those still watching one. Begin walks from the
 * touched object up through its parents, so several recognisers can follow the same finger;
 * Advance then steps each listed one and drops those that are gone or have no finger left.
 */
namespace ONYR.Engine;

/// <summary>Gives fingers to the recognisers on the objects that they came down on, and on those above.</summary>
internal sealed class RecogniserFeed
{
    private readonly List<Recogniser> watching = [];

    public void Begin(Touch touch, SceneObject? target)
    {
        ForEach(target, recogniser =>
        {
            recogniser.Begin(touch);
            // A second finger on the same recogniser must not list it twice, or one Advance would
            // step it twice.
            if (!watching.Contains(recogniser)) watching.Add(recogniser);
        });
    }

    public void Advance(IReadOnlyList<Touch> touches)
    {
        var left = 0;
        // Moves the survivors forward in their order, and the tail is cut afterwards.
        for (var i = 0; i < watching.Count; i++)
            if (watching[i].Exists() && watching[i].Advance(touches)) watching[left++] = watching[i];
        watching.RemoveRange(left, watching.Count - left);
    }

    public void Cancel()
    {
        foreach (var recogniser in watching) if (recogniser.Exists()) recogniser.Cancel();
        watching.Clear();
    }

    public static void Turn(SceneObject target, Vector2 pointer, float steps) =>
        ForEach(target, recogniser => recogniser.Turn(pointer, steps));

    private static void ForEach(SceneObject? target, Action<Recogniser> call)
    {
        for (var at = target; at is not null; at = at.Parent)
            for (var i = 0; i < at.Components.Count; i++)
                if (at.Components[i] is Recogniser { Enabled: true } recogniser) call(recogniser);
    }
}
