namespace ONYR.Engine;

/// <summary>Lines in the world that help developers see what code thinks. They are about as thin from any distance.</summary>
public sealed class DebugLines : Renderer
{
    private const int OverEverything = 9000;

    /// <summary>Half the width of a line, as a share of the height that the camera sees.</summary>
    private const float HalfWidth = 0.001f;

    private readonly record struct Line(Vector3 Start, Vector3 End, Colour Colour, double Until, long Frame);

    private sealed class Both { public DebugLines? Among, Over; }

    private readonly List<Line> lines = [];

    /// <summary>Shown for the seconds, and for one frame at least; among the other things of the world, or over them.</summary>
    public static void Add(Vector3 start, Vector3 end, Colour colour, float duration, bool depthTest)
    {
        var both = World.State<Both>();
        ref var shown = ref depthTest ? ref both.Among : ref both.Over;
        if (!shown.Exists())
        {
            shown = new SceneObject(nameof(DebugLines)).AddComponent<DebugLines>();
            shown.OwnMaterial().Queue = depthTest ? Material.DefaultQueue : OverEverything;
        }
        shown.lines.Add(new(start, end, colour, Clock.Time + duration, Clock.Frame));
    }

    protected internal override void AfterFrame() => lines.RemoveAll(static line => line.Frame < Clock.Frame && line.Until <= Clock.Time);

    protected internal override void Prepare(Camera camera)
    {
        Geometry.Clear();
        foreach (var (start, end, colour, _, _) in lines)
        {
            var sight = camera.IsOrthographic ? camera.Transform.Forward : (start + end) / 2 - camera.Transform.Position;
            var side = Maths.Normalized(Vector3.Cross(end - start, sight)) * HalfWidth
                * (camera.IsOrthographic ? 2 * camera.Size : sight.Length());
            var corners = Geometry.AddQuad();
            ReadOnlySpan<Vector3> places = [start - side, start + side, end + side, end - side];
            for (var i = 0; i < places.Length; i++) corners[i] = new(places[i], default, colour.Packed);
        }
    }
}
