using SkiaSharp;

namespace ONYR.Content.Art;

/// <summary>A fill: one colour, or a soft gradient from the top of a shape to its bottom.</summary>
public readonly record struct Tone(SKColor Top, SKColor Bottom)
{
    public static implicit operator Tone(SKColor colour) => new(colour, colour);

    public static implicit operator Tone(string hex) => SKColor.Parse(hex);

    /// <summary>The same fill where the light does not reach: darker and a little cooler.</summary>
    public Tone Shade(float strength = 1) =>
        Map(c => Mix(c, new SKColor((byte)(c.Red * .60f), (byte)(c.Green * .54f), (byte)(c.Blue * .66f), c.Alpha), strength));

    public Tone Light(float strength = .35f) => Map(c => Mix(c, SKColors.White.WithAlpha(c.Alpha), strength));

    public Tone Dark(float strength = .35f) => Map(c => Mix(c, Palette.Ink.WithAlpha(c.Alpha), strength));

    public Tone Alpha(float alpha) => Map(c => c.WithAlpha((byte)(c.Alpha * alpha)));

    public Tone Mixed(Tone other, float part) => new(Mix(Top, other.Top, part), Mix(Bottom, other.Bottom, part));

    public static SKColor Mix(SKColor a, SKColor b, float part) => new(
        Between(a.Red, b.Red, part), Between(a.Green, b.Green, part), Between(a.Blue, b.Blue, part), Between(a.Alpha, b.Alpha, part));

    private static byte Between(byte a, byte b, float part) => (byte)Math.Clamp(a + (b - a) * part, 0, 255);

    private Tone Map(Func<SKColor, SKColor> change) => new(change(Top), change(Bottom));
}
