namespace ONYR.Engine;

/// <summary>The picture of particles that have no other: a white dot that fades outwards.</summary>
internal sealed class SoftDot
{
    private const int Size = 64;

    public SoftDot()
    {
        var pixels = new byte[Size * Size];
        for (var i = 0; i < pixels.Length; i++)
        {
            var distance = new Vector2(i % Size + 0.5f, i / Size + 0.5f) / (Size / 2f) - Vector2.One;
            var opacity = Maths.Clamp01(1 - distance.Length());
            pixels[i] = (byte)(opacity * opacity * 255);
        }
        Texture = new Texture(new TextureData(Size, Size, pixels, isMask: true), "SoftDot");
    }

    public Texture Texture { get; }
}
