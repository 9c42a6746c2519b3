/*
 * Rebuilds a particle system's geometry in world space for the given camera. Build chooses the
 * picture and the plane in which the squares lie, then adds the quads of each particle with the
 * size, turn and colour of its present age. Positions go through the object's transform unless the
 * particles already live in world space, but the object's scale counts for their size in both
 * cases.
 */
namespace ONYR.Engine;

/// <summary>Draws the particles of a system as squares that face a camera.</summary>
internal readonly ref struct ParticleShape(ParticleSystem system, Camera camera)
{
    public void Build(Geometry geometry)
    {
        // With no particles left, old squares still have to be cleared once.
        if (geometry.VertexCount == 0 && system.Count == 0) return;
        geometry.Clear();
        var (material, uv, outline) = Look();
        geometry.Use(material);
        var place = system.IsInWorldSpace ? Matrix4x4.Identity : system.Transform.ToWorld;
        var toWorld = system.Transform.ToWorld;
        // Length of the object's up axis, halved because corners lie to both sides of the centre:
        // a size of 0.5 under a scale of 2 gives a square 1 wide.
        var scale = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23).Length() / 2;
        var plane = system.LiesFlat ? system.Transform : camera.Transform;
        var (right, up) = (plane.Right, plane.Up);
        foreach (ref readonly var particle in system.Particles)
        {
            var life = particle.Age / particle.Life;
            var half = particle.Size * scale * (system.SizeOverLife?.At(life) ?? 1);
            var (sin, cos) = MathF.SinCos(Maths.Radians(particle.Turn));
            // Turns clockwise: at 90 degrees the square's up points to the right.
            var (x, y) = ((right * cos - up * sin) * half, (right * sin + up * cos) * half);
            if (system.Stretch > 0) Stretch(Vector3.TransformNormal(particle.Velocity, place), right, up, half, ref x, ref y);
            var centre = Vector3.Transform(particle.Position, place);
            var colour = ColourOf(particle.Colour, life);
            for (var i = 1; i < outline.Length; i++)
            {
                var (low, high) = (outline[i - 1], outline[i]);
                var corners = geometry.AddQuad();
                (corners[0], corners[1]) = (Corner(low.Left, low.At), Corner(high.Left, high.At));
                (corners[2], corners[3]) = (Corner(high.Right, high.At), Corner(low.Right, low.At));
            }

            Vertex Corner(float u, float v) =>
                new(centre + x * (2 * u - 1) + y * (2 * v - 1), new(uv.X + u * uv.Width, uv.Y + v * uv.Height), colour);
        }
    }

    private void Stretch(Vector3 velocity, Vector3 right, Vector3 up, float half, ref Vector3 x, ref Vector3 y)
    {
        var seen = new Vector2(Vector3.Dot(velocity, right), Vector3.Dot(velocity, up));
        var speed = seen.Length();
        // Flight straight along the line of sight leaves no direction to point in, so the turned
        // square stays as it is.
        if (speed < 1e-4f) return;
        seen /= speed;
        x = (right * seen.Y - up * seen.X) * half;
        // With a half of 0.1, a speed of 4 and a stretch of 0.5 it reaches 0.1 + 1 = 1.1 to each
        // side, while the width stays.
        y = (right * seen.X + up * seen.Y) * (half + speed * system.Stretch / 2);
    }

    private (Material?, Rect, OutlineLine[]) Look()
    {
        var source = system.Atlas.Exists() ? system.Atlas.Find(system.SpriteName) : null;
        var texture = source is null ? World.State<SoftDot>().Texture : system.Atlas!.TextureOf(source);
        var uv = source?.Within(texture) ?? Rect.Unit;
        if (system.Material.Exists()) return (null, uv, Outline.Whole);
        var material = texture.With(system.IsGlowing ? Shader.Additive : Shader.Plain);
        return (material, uv, material.OutlineOf(uv));
    }

    private uint ColourOf(uint start, float life)
    {
        var colours = system.Colours;
        if (colours.Length == 0) return start;
        // Three colours at a life of 0.75 give 1.5: halfway between the second and the third. The
        // limits below keep a life of 1 on the last.
        var at = life * (colours.Length - 1);
        var index = Math.Min((int)at, colours.Length - 1);
        var over = Colour.Lerp(colours[index], colours[Math.Min(index + 1, colours.Length - 1)], at - index);
        return (Colour.FromBytes((byte)start, (byte)(start >> 8), (byte)(start >> 16), (byte)(start >> 24)) * over).Packed;
    }
}
