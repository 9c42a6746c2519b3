namespace Engine.Extensions;

/// <summary>Asks every <see cref="IGUIRenderer"/> for its widgets once a frame, and shows them in front of the whole game.</summary>
public sealed class GUICanvas : Component
{
    private sealed class Place { public GUICanvas? Canvas; }

    private const int Layer = 31, CameraOrder = 100, PanelsPerRenderer = 10;

    private readonly List<(Component Owner, GUISurface Surface, Action Draw)> renderers = [];
    private Label ruler = null!;

    /// <summary>Made when it is first needed; it outlives scenes.</summary>
    public static GUICanvas Instance =>
        World.State<Place>() is var place && place.Canvas.Exists() ? place.Canvas
            : place.Canvas = new SceneObject("GUI").AddComponent<GUICanvas>();

    /// <summary>With a wider viewport it also shows what lies beside the game's screen.</summary>
    public Camera Camera { get; private set; } = null!;

    /// <summary>Draws the renderer whenever it is active, for as long as it exists. Higher orders lie in front.</summary>
    public static void Add<T>(T renderer, int order = 0) where T : Component, IGUIRenderer
    {
        var canvas = Instance;
        var root = new SceneObject("Surface", canvas.SceneObject) { Layer = Layer };
        root.Transform.LocalPosition = new(-GUI.ScreenSize.X / 2, GUI.ScreenSize.Y / 2, 0);
        root.AddComponent<Panel>().Depth = order * PanelsPerRenderer;
        canvas.renderers.Add((renderer, new(root), renderer.OnGUI));
    }

    internal Vector2 Measure(string text, in GUIStyle style, float mostWidth)
    {
        (ruler.PlainText, ruler.Size, ruler.MostWidth) = (text, style.FontSize, (int)mostWidth);
        return ruler.PrintedSize;
    }

    protected override void Created()
    {
        SceneObject.Keep();
        SceneObject.Layer = Layer;
        // Out of sight of the cameras that show all layers.
        (Transform.LocalPosition, Transform.LocalScale) = (new(0, -50, 0), new(GameScreen.WorldPerUnit));
        Camera = new SceneObject("Camera", SceneObject).AddComponent<Camera>();
        (Camera.IsOrthographic, Camera.Near, Camera.Far, Camera.Order) = (true, -1, 1, CameraOrder);
        (Camera.Mask, Camera.Clear) = (new(1 << Layer), CameraClear.Depth);
        ruler = new SceneObject("Ruler", SceneObject).AddComponent<Label>();
        ruler.SceneObject.SetActive(false);
    }

    protected override void AfterFrame()
    {
        // A press may open another page or end a pass early, so all is described once more before it is seen.
        if (DrawAll()) DrawAll();
    }

    private bool DrawAll()
    {
        var hasChanged = false;
        for (var i = 0; i < renderers.Count; i++)
        {
            var (owner, surface, draw) = renderers[i];
            if (!owner.Exists())
            {
                surface.Root.DestroyNow();
                renderers.RemoveAt(i--);
                continue;
            }
            surface.Root.SetActive(owner.IsActiveAndEnabled);
            if (owner.IsActiveAndEnabled) hasChanged |= GUI.Pass(surface, draw);
        }
        return hasChanged;
    }
}
