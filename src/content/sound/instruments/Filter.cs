/*
 * Shapes a signal one sample at a time. The factory methods turn a frequency into coefficients
 * through Angles, the constructor normalizes them, and Next applies them to the last two inputs
 * and outputs. That memory lives in the struct, so each signal needs its own filter, kept in a
 * variable that isn't readonly, and a copy goes on separately.
 */
namespace ONYR.Content.Sound;

/// <summary>A filter with two poles, by the usual formulas.</summary>
internal struct Filter
{
    private readonly float b0, b1, b2, a1, a2;
    private float x1, x2, y1, y2;

    /// <summary>
    /// Dividing by a0 here spares Next a division per sample.
    /// </summary>
    private Filter(double b0, double b1, double b2, double a0, double a1, double a2)
    {
        this.b0 = (float)(b0 / a0);
        this.b1 = (float)(b1 / a0);
        this.b2 = (float)(b2 / a0);
        this.a1 = (float)(a1 / a0);
        this.a2 = (float)(a2 / a0);
    }

    public static Filter LowPass(float frequency)
    {
        var (cos, alpha) = Angles(frequency, 0.707f);
        return new((1 - cos) / 2, 1 - cos, (1 - cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    public static Filter HighPass(float frequency, float q = 0.707f)
    {
        var (cos, alpha) = Angles(frequency, q);
        return new((1 + cos) / 2, -(1 + cos), (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Lets a band through; its middle keeps its level.</summary>
    public static Filter BandPass(float frequency, float q)
    {
        var (cos, alpha) = Angles(frequency, q);
        return new(alpha, 0, -alpha, 1 + alpha, -2 * cos, 1 - alpha);
    }

    /// <summary>Lifts what lies above the frequency by so many decibels.</summary>
    public static Filter HighShelf(float frequency, float decibels)
    {
        var (cos, alpha) = Angles(frequency, 0.707f);
        // The divisor is 40 because the shelf's gain is a squared: 5 decibels give a = 1.33 and a
        // gain of 1.78.
        var a = Math.Pow(10, decibels / 40);
        var root = 2 * Math.Sqrt(a) * alpha;
        return new(
            a * (a + 1 + (a - 1) * cos + root), -2 * a * (a - 1 + (a + 1) * cos), a * (a + 1 + (a - 1) * cos - root),
            a + 1 - (a - 1) * cos + root, 2 * (a - 1 - (a + 1) * cos), a + 1 - (a - 1) * cos - root);
    }

    private static (double Cos, double Alpha) Angles(float frequency, float q)
    {
        // The clamp keeps the angle above zero and below half the sample rate, where the formulas
        // hold.
        var w = Math.Tau * Math.Clamp(frequency, 10, Instrument.Rate * 0.45f) / Instrument.Rate;
        return (Math.Cos(w), Math.Sin(w) / (2 * q));
    }

    public float Next(float x)
    {
        var y = b0 * x + b1 * x1 + b2 * x2 - a1 * y1 - a2 * y2;
        x2 = x1;
        x1 = x;
        y2 = y1;
        // Tiny outputs become zero, so a fading tail doesn't linger in slow denormal numbers.
        return y1 = MathF.Abs(y) < 1e-20f ? 0 : y;
    }
}
