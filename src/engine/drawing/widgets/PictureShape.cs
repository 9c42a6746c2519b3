namespace ONYR.Engine;

/// <summary>Adds a picture to a geometry: stretched, sliced, tiled or filled in part.</summary>
internal readonly ref struct PictureShape(Geometry geometry, Rect place, Rect uv, Vector2 naturalSize, uint colour)
{
    public void Stretch() => geometry.AddQuad(place, uv, colour);

    /// <summary>Nine pieces: corners as they are, edges stretched along themselves, the middle both ways.</summary>
    public void Slice(Border border) => Slice(border, place);

    /// <summary>Adds the pieces of a sliced picture, as far as they lie within the visible part.</summary>
    private void Slice(Border border, Rect visible)
    {
        var unit = 1f / GameScreen.PicturePixelsPerUnit;
        var whole = Vector2.Max(naturalSize, Vector2.One);
        var texel = uv.Size / whole * unit;
        // Where the place is smaller than the picture, the borders shrink too, or what lies between them would be squeezed into a smear.
        var kept = Vector2.Min(place.Size / whole, Vector2.One) * unit;
        var (left, right, bottom, top) = (border.Left * kept.X, border.Right * kept.X, border.Bottom * kept.Y, border.Top * kept.Y);
        ReadOnlySpan<float> xs = [place.X, place.X + left, place.Right - right, place.Right];
        ReadOnlySpan<float> ys = [place.Y, place.Y + bottom, place.Top - top, place.Top];
        ReadOnlySpan<float> us = [uv.X, uv.X + border.Left * texel.X, uv.Right - border.Right * texel.X, uv.Right];
        ReadOnlySpan<float> vs = [uv.Y, uv.Y + border.Bottom * texel.Y, uv.Top - border.Top * texel.Y, uv.Top];
        for (var y = 0; y < 3; y++)
            for (var x = 0; x < 3; x++)
                AddVisible(Rect.Between(xs[x], ys[y], xs[x + 1], ys[y + 1]), Rect.Between(us[x], vs[y], us[x + 1], vs[y + 1]), visible);
    }

    public void Tile()
    {
        var tile = Vector2.Max(naturalSize, Vector2.One);
        for (var y = place.Y; y < place.Top; y += tile.Y)
            for (var x = place.X; x < place.Right; x += tile.X)
            {
                var size = Vector2.Min(tile, new Vector2(place.Right - x, place.Top - y));
                geometry.AddQuad(new(x, y, size.X, size.Y),
                    new(uv.X, uv.Y, uv.Width * size.X / tile.X, uv.Height * size.Y / tile.Y), colour);
            }
    }

    /// <summary>The picture is as large as ever, with the ends that it has, but shows in part.</summary>
    public void Fill(Border border, float amount, bool isHorizontal, bool isReversed)
    {
        var start = isReversed ? 1 - amount : 0;
        Slice(border, Within(place, isHorizontal ? new(start, 0, amount, 1) : new(0, start, 1, amount)));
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
            var (left, right) = isReversed ? (next, before) : (before, next);
            // A rectangle with two corners in one place: what consists of rectangles alone is drawn faster.
            var corners = geometry.AddQuad();
            (corners[0], corners[1], corners[2], corners[3]) = (middle, left, right, right);
            before = next;
        }

        static Vector2 OnEdge(float turn, bool isReversed)
        {
            var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
            var toEdge = 0.5f / Math.Max(MathF.Abs(sin), MathF.Abs(cos));
            return new(0.5f + (isReversed ? -sin : sin) * toEdge, 0.5f + cos * toEdge);
        }
    }

    private Vertex Corner(Vector2 at) =>
        new(new(new Vector2(place.X, place.Y) + at * place.Size, 0), new Vector2(uv.X, uv.Y) + at * uv.Size, colour);

    private void AddVisible(Rect piece, Rect source, Rect visible)
    {
        var (x, y) = (Math.Max(piece.X, visible.X), Math.Max(piece.Y, visible.Y));
        var size = new Vector2(Math.Min(piece.Right, visible.Right) - x, Math.Min(piece.Top, visible.Top) - y);
        if (size.X <= 0 || size.Y <= 0) return;
        var part = new Rect((x - piece.X) / piece.Width, (y - piece.Y) / piece.Height, size.X / piece.Width, size.Y / piece.Height);
        geometry.AddQuad(new(x, y, size.X, size.Y), Within(source, part), colour);
    }

    private static Rect Within(Rect whole, Rect part) =>
        new(whole.X + part.X * whole.Width, whole.Y + part.Y * whole.Height, part.Width * whole.Width, part.Height * whole.Height);
}
