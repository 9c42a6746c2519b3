using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>What tells one face from another.</summary>
public sealed record FaceLook
{
    public Tone Skin { get; init; } = Palette.Two("#FBE3CB", "#F0CBA8");
    public Tone Iris { get; init; } = Palette.Two("#1D3352", "#6FA3D0");
    public SKColor Brow { get; init; } = Palette.Ink;

    /// <summary>Width and height of an eye, and how far its outer corner is lifted (degrees).</summary>
    public float EyeWidth { get; init; } = 44;
    public float EyeHeight { get; init; } = 42;
    public float EyeTilt { get; init; } = 6;
    public float Lashes { get; init; } = 7;
    public float BrowWidth { get; init; } = 5;

    /// <summary>0 a round young face, 1 a long grown one.</summary>
    public float Jaw { get; init; } = .3f;
    public Smile Smile { get; init; }
    public FaceMark Mark { get; init; }
    public Beard Beard { get; init; }
    public bool HasClosedEyes { get; init; }
    public Lips Lips { get; init; }
}

/// <summary>Somebody who speaks opens and closes the mouth, whatever they feel.</summary>
public enum Lips { AsFelt, Open, Closed }

public enum FaceMark { None, Mole, Scar, Paint, Patch, Bandage, Freckles, Bindi, Actor }

/// <summary>The mouth of somebody who feels nothing in particular.</summary>
public enum Smile { Soft, Grin, Smirk, Calm, Pout }

public enum Beard { None, Chin, Moustache, Full }
