namespace ONYR.Engine;

/// <summary>Neighbours in the draw list that look alike: one call to the graphics card.</summary>
public struct DrawCall
{
    public Material? Material;
    /// <summary>In pixels of the game's screen.</summary>
    public Rect? Clip;

    /// <summary>Rectangles only: the indices are those that all rectangles have.</summary>
    public bool IsQuads;
    public int FirstIndex;
    public int IndexCount;
}

/// <summary>What one camera draws.</summary>
public readonly record struct CameraPass(Camera Camera, int FirstCall, int EndCall);
