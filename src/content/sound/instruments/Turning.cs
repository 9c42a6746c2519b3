namespace ONYR.Content.Sound;

/// <summary>A sine of one pitch, made by turning a point round a circle.</summary>
internal struct Turning
{
    private readonly double cos, sin;
    private double x = 1, y;

    public Turning(float pitch) => (sin, cos) = Math.SinCos(Math.Tau * pitch / Instrument.Rate);

    public float Next()
    {
        (x, y) = (x * cos - y * sin, x * sin + y * cos);
        return (float)y;
    }
}
