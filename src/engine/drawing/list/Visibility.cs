/*
 * Checks in the draw phase whether any camera sees the watched renderers, and calls the components
 * on their objects when the answer changes. Watched are only renderers whose object has a
 * component with the visibility hook; the list is put together again when the scenes' arrangement
 * changes. The last answer is kept in the renderer's IsVisible.
 */
namespace ONYR.Engine;

/// <summary>
/// Tells components when a camera begins to show their object's renderer, and when none does any more. Disabled ones are told too.
/// </summary>
internal sealed class Visibility
{
    private readonly List<Renderer> watched = [];
    private int seenArrangement = -1;

    public Visibility() => World.Current.On(FramePhase.Draw, Update);

    private void Update()
    {
        var order = World.State<DrawOrder>();
        if (seenArrangement != World.Current.Scenes.Arrangement)
        {
            var renderers = order.Renderers;
            // Read only after order.Renderers, which may itself add panels and so change the
            // arrangement; taken earlier, the number could already be out of date.
            seenArrangement = World.Current.Scenes.Arrangement;
            watched.Clear();
            foreach (var renderer in renderers)
                if (renderer.SceneObject.Components.Any(static component => component.Has(Hook.Visibility))) watched.Add(renderer);
        }
        for (var i = 0; i < watched.Count; i++)
        {
            var renderer = watched[i];
            var isVisible = renderer.Exists() && IsSeen(renderer, order.Cameras);
            if (isVisible == renderer.IsVisible) continue;
            renderer.IsVisible = isVisible;
            Tell(renderer.SceneObject, isVisible);
        }
    }

    private static bool IsSeen(Renderer renderer, List<Camera> cameras)
    {
        var (centre, radius) = renderer.Geometry.Bounds;
        if (!renderer.IsInWorld)
        {
            // The largest scale keeps the whole shape within the sphere: a radius of 2 under a
            // scale of (1, -3, 2) becomes 6.
            var scale = Vector3.Abs(renderer.Transform.WorldScale);
            (centre, radius) = (renderer.Transform.FromLocal(centre), radius * Math.Max(scale.X, Math.Max(scale.Y, scale.Z)));
        }
        for (var i = 0; i < cameras.Count; i++)
            if (cameras[i].Shows(renderer.SceneObject.Layer) && cameras[i].Sees(centre, radius)) return true;
        return false;
    }

    private static void Tell(SceneObject target, bool isVisible)
    {
        var components = target.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i] is { } component && component.Has(Hook.Visibility))
                World.Guard(component, isVisible ? static c => c.BecameVisible() : static c => c.BecameInvisible());
    }
}
