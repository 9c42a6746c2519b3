/*
 * Walks the object trees of the loaded scenes and the kept one, depth first, and gathers what it
 * finds in lists that follow the hierarchy. Reading a list first refreshes them all if the scenes'
 * arrangement has changed since the last walk. On the way, panels are handed the widgets below
 * them, and roots whose widgets have no panel are given one afterwards.
 */
namespace ONYR.Engine;

/// <summary>
/// All cameras, lights and renderers in hierarchy order, and which panel draws which widget.
/// Found anew after something drawable was switched on or off, or objects changed places.
/// </summary>
internal sealed class DrawOrder
{
    private readonly List<Renderer> renderers = [];
    private readonly List<Camera> cameras = [];
    private readonly List<Light> lights = [];
    private readonly List<Panel> panels = [];
    /// <summary>
    /// Holds each root once: trees are walked one after the other, so comparing with the last one
    /// is enough.
    /// </summary>
    private readonly List<SceneObject> bare = [];
    private int seenArrangement = -1;
    private int next;

    public List<Renderer> Renderers => Refreshed(renderers);

    public List<Camera> Cameras => Refreshed(cameras);
    public List<Light> Lights => Refreshed(lights);

    public void Refresh()
    {
        var scenes = World.Current.Scenes;
        while (seenArrangement != scenes.Arrangement)
        {
            // Noted before collecting: if the panels added at the end change the arrangement, the
            // loop goes round again and their widgets find them.
            seenArrangement = scenes.Arrangement;
            next = 0;
            renderers.Clear();
            cameras.Clear();
            lights.Clear();
            panels.Clear();
            bare.Clear();
            for (var i = 0; i < scenes.Loaded.Count; i++) Collect(scenes.Loaded[i]);
            Collect(scenes.Kept);
            foreach (var panel in panels) panel.EndCollecting();
            foreach (var root in bare) root.AddComponent<Panel>();
        }
    }

    private List<T> Refreshed<T>(List<T> list)
    {
        Refresh();
        return list;
    }

    private void Collect(Scene scene)
    {
        for (var i = 0; i < scene.Roots.Count; i++) Collect(scene.Roots[i], panel: null, above: null);
    }

    private void Collect(SceneObject at, Panel? panel, Widget? above)
    {
        if (!at.ActiveInHierarchy) return;
        for (var i = 0; i < at.Components.Count; i++)
        {
            if (at.Components[i] is not IDrawn) continue;
            if (at.Components[i] is Camera { IsLive: true } camera) cameras.Add(camera);
            if (at.Components[i] is Light { IsLive: true } light) lights.Add(light);
            if (at.Components[i] is not Renderer renderer) continue;
            renderer.Order = next++;
            if (renderer.IsLive) renderers.Add(renderer);
            // A panel counts from here on even when it is not live, so its widgets neither go to
            // the panel further out nor bring a new one to the root.
            if (renderer is not Panel inner) continue;
            inner.BeginCollecting(panel, above);
            panels.Add(inner);
            (panel, above) = (inner, null);
        }
        // Widgets come after all renderers, so a panel takes those on its own object wherever it
        // stands among the components.
        for (var i = 0; i < at.Components.Count; i++)
        {
            if (at.Components[i] is not Widget { IsLive: true } widget) continue;
            widget.Order = next++;
            if (panel is not null) panel.Collect(widget, above);
            else if (bare.Count == 0 || bare[^1] != Root(at)) bare.Add(Root(at));
            above = widget;
        }
        for (var i = 0; i < at.Children.Count; i++) Collect(at.Children[i], panel, above);
    }

    // Widgets outside of every panel get one at the root of their tree.
    private static SceneObject Root(SceneObject at)
    {
        while (at.Parent is { } parent) at = parent;
        return at;
    }
}
