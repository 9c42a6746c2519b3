namespace ONYR.Engine;

/// <summary>Adds a picture to a geometry: stretched, sliced, tiled or filled in part.</summary>
internal readonly ref struct PictureShape(Geometry geometry, Rect place, Rect uv, Vector2 naturalSize, uint colour)
{
    public void Stretch() => geometry.AddQuad(place, uv, colour);

    /// <summary>Nine pieces: corners as they are, edges stretched along themselves, the middle both ways.</summary>
    public void Slice(Border border)
    {
        // Where the place is smaller than two borders, these shrink.
        var unit = 1f / GameScreen.PicturePixelsPerUnit;
        var (left, right) = Fit(border.Left * unit, border.Right * unit, place.Width);
        var (bottom, top) = Fit(border.Bottom * unit, border.Top * unit, place.Height);
        var texel = uv.Size / Vector2.Max(naturalSize, Vector2.One) * unit;
        ReadOnlySpan<float> xs = [place.X, place.X + left, place.Right - right, place.Right];
        ReadOnlySpan<float> ys = [place.Y, place.Y + bottom, place.Top - top, place.Top];
        ReadOnlySpan<float> us = [uv.X, uv.X + border.Left * texel.X, uv.Right - border.Right * texel.X, uv.Right];
        ReadOnlySpan<float> vs = [uv.Y, uv.Y + border.Bottom * texel.Y, uv.Top - border.Top * texel.Y, uv.Top];
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
                if (xs[x + 1] > xs[x] && ys[y + 1] > ys[y])
                    geometry.AddQuad(Rect.Between(xs[x], ys[y], xs[x + 1], ys[y + 1]), Rect.Between(us[x], vs[y], us[x + 1], vs[y + 1]), colour);

        static (float, float) Fit(float a, float b, float room) => a + b <= room ? (a, b) : (room * a / (a + b), room * b / (a + b));
    }

    public void Tile()
    {
        var tile = Vector2.Max(naturalSize, Vector2.One);
        for (var y = place.Y; y < place.Top; y += tile.Y)
            for (var x = place.X; x < place.Right; x += tile.X)
            {
                var size = Vector2.Min(tile, new Vector2(place.Right - x, place.Top - y));
                geometry.AddQuad(new(x, y, size.X, size.Y), new(uv.X, uv.Y, uv.Width * size.X / tile.X, uv.Height * size.Y / tile.Y), colour);
            }
    }

    public void Fill(float amount, bool isHorizontal, bool isReversed)
    {
        if (amount <= 0) return;
        var part = isHorizontal ? new Rect(isReversed ? 1 - amount : 0, 0, amount, 1) : new Rect(0, isReversed ? 1 - amount : 0, 1, amount);
        geometry.AddQuad(Within(place, part), Within(uv, part), colour);
    }

    /// <summary>A sector around the middle, from the top.</summary>
    public void FillRound(float amount, bool isReversed)
    {
        if (amount <= 0) return;
        var middle = Corner(new(0.5f, 0.5f));
        var before = Corner(OnEdge(0, isReversed));
        // The edge of the square turns at each eighth that is no quarter.
        for (var at = 0f; at < amount;)
        {
            at = Math.Min(amount, MathF.Floor(at * 4 + 0.5f + 0.0001f) / 4 + 0.125f);
            var next = Corner(OnEdge(at, isReversed));
            geometry.AddTriangle(middle, isReversed ? next : before, isReversed ? before : next);
            before = next;
        }

        static Vector2 OnEdge(float turn, bool isReversed)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var toEdge = 0.5f / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
            return new(0.5f + (isReversed ? -sin : sin) * toEdge, 0.5f + cos * toEdge);
        }
    }

    private int Corner(Vector2 at)
    {
        var position = new Vector2(place.X, place.Y) + at * place.Size;
        return geometry.AddVertex(new(position, 0), new Vector2(uv.X, uv.Y) + at * uv.Size, colour);
    }

    private static Rect Within(Rect whole, Rect part) =>
        new(whole.X + part.X * whole.Width, whole.Y + part.Y * whole.Height, part.Width * whole.Width, part.Height * whole.Height);
}
