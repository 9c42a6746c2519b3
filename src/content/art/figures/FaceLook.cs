using SkiaSharp;

namespace ONYR.Content.Art.Figures;

/// <summary>What tells one face from another.</summary>
public sealed record FaceLook
{
    public Tone Skin { get; init; } = Palette.Two("#FBE3CB", "#F0CBA8");
    public Tone Iris { get; init; } = Palette.Two("#1D3352", "#6FA3D0");

    /// <summary>The colour of brows and beard.</summary>
    public Tone Hair { get; init; } = Palette.Ink;
    public Jaw Jaw { get; init; }
    public EyeShape Eyes { get; init; }
    public Brows Brows { get; init; }
    public bool HasLashes { get; init; }
    public bool HasRouge { get; init; }
    public bool IsOld { get; init; }
    public Smile Smile { get; init; }
    public FaceMark Mark { get; init; }
    public Beard Beard { get; init; }
    public bool HasClosedEyes { get; init; }
    public Lips Lips { get; init; }
}

public enum Jaw { Oval, Round, Fine, Lean, Square, Gaunt, Plump }

/// <summary>A unit whose sketch names no eyes gets one of the first five.</summary>
public enum EyeShape { Bright, Round, Gentle, Sharp, Sleepy, Narrow, Glaring, Smiling, Sultry }

public enum Brows { Thin, Bold, Stern, Worried, Bushy, Dots }

/// <summary>Somebody who speaks opens and closes the mouth, whatever they feel.</summary>
public enum Lips { AsFelt, Open, Closed }

public enum FaceMark { None, Mole, Scar, Paint, Patch, Bandage, Freckles, Bindi, Actor, Shadow }

/// <summary>The mouth of somebody who feels nothing in particular; one of the first five where the sketch names none.</summary>
public enum Smile { Soft, Grin, Smirk, Calm, Pout, Laugh, Stern, Cat }

public enum Beard { None, Chin, Moustache, Full, Sage }
