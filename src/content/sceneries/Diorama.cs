using System.Numerics;
using ONYR.Content.Art;
using ONYR.Content.Art.Props;
using SkiaSharp;

namespace ONYR.Content.Sceneries;

/// <summary>
/// The look of one battle field: a painted floor, cut-outs at its sides and its far end, and a backdrop. Lengths are the world's,
/// from the field's middle. Whatever is tall must stand outside, or it would hide the fight.
/// </summary>
public sealed class Diorama(string name, float width, float length)
{
    /// <summary>A prop in its place.</summary>
    public sealed record Piece(Prop Prop, Vector3 At, Vector2 Scale, SKColor Tint, float Lean = Pitch, float Yaw = 0, int Queue = 0);

    /// <summary>Cut-outs lean back as far as the camera looks down, like the figures.</summary>
    public const float Pitch = 35;

    /// <summary>Half the width of the way out.</summary>
    public const float Opening = 2.5f;

    // What no figure can get behind is drawn before them all, in this order.
    private const int BackdropQueue = 2010, OutsideQueue = 2050, WallQueue = 2100;

    // Known from the walls that were placed so far, so they come before what stands beyond them.
    private bool hasSideWalls;
    private float endWall = float.PositiveInfinity;

    public string Name => name;
    public List<Piece> Pieces { get; } = [];
    public Action<Floor> Paint { get; set; } = _ => { };
    public Random Dice { get; } = new(name.Sum(letter => letter));

    /// <summary>The colour of the air: what lies far off takes it on.</summary>
    public SKColor Haze { get; init; }

    /// <summary>The light that falls on the props.</summary>
    public SKColor Light { get; init; } = SKColors.White;

    /// <summary>In a room, the x of its right wall: nothing is seen beyond it.</summary>
    public float? RoomSide { get; private set; }

    /// <summary>The x of the right edge, and the z of the two ends.</summary>
    public float Side => width / 2;
    public float Far => length / 2;
    public float Near => -length / 2;

    /// <summary>The z of the wall in which a field with an exit has its gate.</summary>
    public float GateLine => Far - 3;

    /// <summary>The z at which the floor meets the backdrop.</summary>
    public float Horizon => Far + 5;

    /// <summary>The z behind which the camera sees nothing.</summary>
    public float Behind => Near - 14;

    /// <param name="size">Below 0 it is mirrored.</param>
    /// <param name="up">Lifts it along its own lean, so that it still sorts by the place below.</param>
    public void Stand(Prop prop, float x, float z, float size = 1, float up = 0)
    {
        if (size < 0 && prop.IsLettered) (prop, size) = (prop.Mirrored(), -size);
        var shade = Math.Clamp((Math.Abs(x) - Side - 2) / 22, 0, .4f);
        var isOutside = hasSideWalls && Math.Abs(x) > Side + 1.5f || z > endWall;
        var piece = new Piece(prop, new Vector3(x, 0, z) + Upwards * up, new(size, Math.Abs(size)),
            prop.Flicker > 0 ? SKColors.White : Tone.Mix(Light, Haze, shade), Queue: isOutside ? OutsideQueue : 0);
        Add(piece, Vector3.UnitX, Upwards);
    }

    private static Vector3 Upwards => new(0, MathF.Cos(float.DegreesToRadians(Pitch)), MathF.Sin(float.DegreesToRadians(Pitch)));

    private void Add(Piece piece, Vector3 right, Vector3 up)
    {
        Pieces.Add(piece);
        foreach (var lamp in piece.Prop.Lamps)
        {
            var at = piece.At + (right * lamp.X * piece.Scale.X - up * lamp.Y * piece.Scale.Y) / Prop.Unit - Vector3.UnitZ * .05f;
            var queue = piece.Queue == 0 ? 0 : piece.Queue + 1;
            if (lamp.Flame > 0) Pieces.Add(new(Lights.Flame, at, new(lamp.Flame * piece.Scale.Y), SKColors.White, Queue: queue));
            Pieces.Add(new(Lights.Glow, at - Vector3.UnitZ * .05f, new(lamp.Reach * piece.Scale.Y / Lights.GlowReach), lamp.Colour,
                Queue: queue));
        }
    }

    /// <summary>One on each side, facing each other.</summary>
    public void Pair(Prop prop, float x, float z, float size = 1, float up = 0)
    {
        Stand(prop, -x, z, size, up);
        Stand(prop, x, z, -size, up);
    }

    /// <summary>Pairs at even steps along the field.</summary>
    public void Avenue(Prop prop, float x, float from, float to, float step, float size = 1)
    {
        for (var z = from; z <= to; z += step) Pair(prop, x, z, size);
    }

    /// <summary>Loose rows along both sides, from behind the camera to the backdrop.</summary>
    public void Flanks(float from, float to, float step, params Prop[] props)
    {
        foreach (var side in (int[])[-1, 1])
            for (var z = Behind + 3 + Dice.Between(0, step); z < Horizon - 1; z += step * Dice.Between(.75f, 1.25f))
                Scatter(props, side * (Side + Dice.Between(from, to)), z);
    }

    /// <summary>A loose row across the field and beyond, which leaves the middle free.</summary>
    public void Across(float z, float gap, float step, params Prop[] props)
    {
        for (var x = gap > 0 ? gap : step / 2; x < Side + 12; x += step)
            foreach (var side in (int[])[-1, 1]) Scatter(props, side * (x + Dice.Between(0, step / 4)), z + Dice.Around(.3f));
    }

    private void Scatter(Prop[] props, float x, float z) => Stand(Dice.OneOf(props), x, z, Dice.Between(.85f, 1.15f) * Dice.OneOf(-1, 1));

    /// <summary>Upright lengths of a wall, from the gap in its middle outwards.</summary>
    public void WallAcross(Prop bay, float z, float gap, float? reach = null)
    {
        var step = bay.Frame!.Value.X / Prop.Unit;
        if (z >= GateLine) endWall = Math.Min(endWall, z);
        for (var x = gap + step / 2; x - step / 2 < (reach ?? RoomSide ?? Side + 14); x += step)
            foreach (var side in (int[])[-1, 1])
            {
                // A room's side wall covers what reaches past the corner. The gate stands in the last wall, and so it must come later.
                var queue = x + step / 2 > RoomSide || z > endWall ? OutsideQueue : z == endWall ? WallQueue : 0;
                Add(new(bay, new(side * x, 0, z), Vector2.One, Light, Lean: 0, Queue: queue), Vector3.UnitX, Vector3.UnitY);
            }
    }

    public void Upright(Prop prop, float x, float z, float size = 1) =>
        Add(new(prop, new(x, 0, z), new(size), Light, Lean: 0), Vector3.UnitX, Vector3.UnitY);

    /// <summary>Upright lengths of a wall along both sides, from a z back to the camera.</summary>
    public void WallAlong(Prop bay, float x, float from, float? to = null)
    {
        if (bay.Frame!.Value.Y >= Walls.RoomHeight) RoomSide = x;
        // A low fence hides nothing.
        hasSideWalls |= bay.Frame!.Value.Y > 2 * Prop.Unit;
        var step = bay.Frame!.Value.X / Prop.Unit;
        for (var z = from - step / 2; z + step / 2 > (to ?? Behind); z -= step)
            foreach (var side in (int[])[-1, 1])
            {
                var tint = Tone.Mix(Light, Haze, side < 0 ? .3f : .14f);
                Add(new(bay, new(side * x, 0, z), Vector2.One, tint, Lean: 0, Yaw: side * 90, WallQueue), -side * Vector3.UnitZ,
                    Vector3.UnitY);
            }
    }

    /// <summary>Paints what lies beyond the field.</summary>
    public void Distance(Action<Backdrop> paint)
    {
        var prop = new Prop("backdrop", ink =>
            Backdrop.Paint(ink, Haze, paint))
        { Density = .45f, Frame = new(Backdrop.Width, Backdrop.Height) };
        Pieces.Add(new(prop, new(0, -.1f, Horizon - .3f), Vector2.One, SKColors.White, Queue: BackdropQueue));
    }
}
