namespace ONYR.Content.Art.Figures;

/// <summary>Hair as a shape with the strokes that show its strands. Coordinates are those of the face.</summary>
/// <param name="Strands">Strokes drawn dark along the locks.</param>
/// <param name="Tip">Where the hair is dipped in ink.</param>
/// <param name="Shine">Strokes drawn light where the hair turns to the light.</param>
public sealed record HairCut(string Name, string Shape, string Strands, string Shine = "", string? Tip = null)
{
    private const string FarSide = "M180 -130V130H70Q60 90 66 40Q84 -60 40 -130ZM-400 20Q0 130 400 10V500H-400Z";

    public void Draw(Ink ink, Tone colour)
    {
        ink.Shape(Shape, colour, shade: FarSide, shadeStrength: .42f, inside: Tip == null ? null : () => ink.Flat(Tip, Palette.Night));
        if (Strands.Length > 0) ink.Stroke(Strands, colour.Dark(.5f).Bottom, 4);
        if (Shine.Length > 0) ink.Stroke(Shine, colour.Light(.4f).Top, 6);
    }
}
