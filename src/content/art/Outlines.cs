namespace ONYR.Content.Art;

/// <summary>Plain outlines as path texts.</summary>
public static class Outlines
{
    public static string Box(float x, float y, float width, float height, float radius = 0)
    {
        var (r, right, bottom) = (Math.Min(radius, Math.Min(width, height) / 2), x + width, y + height);
        return r <= 0
            ? $"M{x} {y}H{right}V{bottom}H{x}Z"
            : $"M{x + r} {y}H{right - r}A{r} {r} 0 0 1 {right} {y + r}V{bottom - r}A{r} {r} 0 0 1 {right - r} {bottom}H{x + r}"
                + $"A{r} {r} 0 0 1 {x} {bottom - r}V{y + r}A{r} {r} 0 0 1 {x + r} {y}Z";
    }

    /// <summary>A box whose corners are cut inwards, like lacquered trays.</summary>
    public static string Tray(float x, float y, float width, float height, float r)
    {
        var (right, bottom) = (x + width, y + height);
        return $"M{x + r} {y}H{right - r}A{r} {r} 0 0 0 {right} {y + r}V{bottom - r}A{r} {r} 0 0 0 {right - r} {bottom}H{x + r}"
            + $"A{r} {r} 0 0 0 {x} {bottom - r}V{y + r}A{r} {r} 0 0 0 {x + r} {y}Z";
    }

    public static string Circle(float x, float y, float radius) => Oval(x, y, radius, radius);

    public static string Oval(float x, float y, float rx, float ry)
        => $"M{x - rx} {y}A{rx} {ry} 0 1 1 {x + rx} {y}A{rx} {ry} 0 1 1 {x - rx} {y}Z";

    /// <summary>A regular polygon with a corner at the top, or a star when <paramref name="inner"/> is smaller than 1.</summary>
    public static string Star(float x, float y, float radius, int corners, float inner = 1, float turn = 0)
    {
        var count = inner < 1 ? corners * 2 : corners;
        return "M" + string.Join("L", Enumerable.Range(0, count).Select(i =>
        {
            var r = inner < 1 && i % 2 == 1 ? radius * inner : radius;
            var (sin, cos) = MathF.SinCos((i / (float)count + turn) * MathF.Tau);
            return $"{x + r * sin:0.##} {y - r * cos:0.##}";
        })) + "Z";
    }

    /// <summary>A round cloud with that many bumps.</summary>
    public static string Puff(float x, float y, float radius, int bumps, float turn = 0)
    {
        var round = radius * MathF.Sin(MathF.PI / bumps) * 1.12f;
        return string.Join("", Enumerable.Range(0, bumps + 1).Select(i =>
        {
            var (sin, cos) = MathF.SinCos((i / (float)bumps + turn) * MathF.Tau);
            return $"{(i == 0 ? "M" : $"A{round} {round} 0 0 1 ")}{x + radius * sin} {y - radius * cos}";
        })) + "Z";
    }
}
