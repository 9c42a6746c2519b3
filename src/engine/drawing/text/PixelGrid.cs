namespace ONYR.Engine;

/// <summary>The pixels of the window as screens see them. Text is drawn for exactly these, so that it is sharp.</summary>
internal sealed class PixelGrid
{
    /// <summary>Pixels of the window for each world unit of a screen's camera.</summary>
    public float PerWorldUnit { get; private set; } = GameScreen.Height / 2f;

    private float PerLayoutUnit => PerWorldUnit * GameScreen.WorldPerUnit;

    public void SetWindowHeight(int pixels)
    {
        if (PerWorldUnit == pixels / 2f) return;
        PerWorldUnit = pixels / 2f;
        World.State<Looks>().Changed();
    }

    /// <summary>
    /// The pixels for each unit of text that lies on the matrix. Text at its own size gets just those of the window;
    /// other sizes go in steps, so that growing text is not drawn anew in each frame.
    /// </summary>
    public float PixelsPerUnit(in Matrix4x4 toWorld)
    {
        var size = new Vector3(toWorld.M21, toWorld.M22, toWorld.M23).Length() * PerWorldUnit / PerLayoutUnit;
        if (size is > 0.99f and < 1.01f) return PerLayoutUnit;
        var step = MathF.Ceiling(MathF.Log2(Math.Clamp(size, 0.25f, 4)) * 2 - 0.1f);
        return PerLayoutUnit * MathF.Pow(2, step / 2);
    }

    /// <summary>Moves upright, unscaled content by less than a pixel, so that its own pixels fall on the window's.</summary>
    public void Snap(ref Matrix4x4 toWorld)
    {
        if (MathF.Abs(toWorld.M11 - toWorld.M22) > 1e-6f || MathF.Abs(toWorld.M11 / GameScreen.WorldPerUnit - 1) > 0.01f) return;
        toWorld.M41 = MathF.Round(toWorld.M41 * PerWorldUnit) / PerWorldUnit;
        toWorld.M42 = MathF.Round(toWorld.M42 * PerWorldUnit) / PerWorldUnit;
    }
}
