namespace ONYR.Engine;

/// <summary>A batch: neighbours in the draw list that share a material, drawn with one call.</summary>
public struct DrawCall
{
    public Material? Material;
    /// <summary>In pixels of the game's screen.</summary>
    public Rect? Clip;

    /// <summary>How far before the clip region's upper (X) and lower (Y) edge it fades, in the same pixels.</summary>
    public Vector2 Fade;

    /// <summary>Rectangles only: the indices are those that all rectangles have.</summary>
    public bool IsQuads;
    public int FirstIndex;
    public int IndexCount;
}

/// <summary>What one camera draws.</summary>
public readonly record struct CameraPass(Camera Camera, int FirstCall, int EndCall);
