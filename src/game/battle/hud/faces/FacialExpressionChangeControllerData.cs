namespace ONYR.UI.Utility.Battle;

/// <summary>One expression of a face icon.</summary>
public sealed class FacialExpressionChangeControllerData
{
    [Authored] public FacialExpressionType facialExpressionType { get; set; } = FacialExpressionType.NORMAL;
    [Authored] public TextureLoader textureLoader { get; set; } = null!;
    [Authored] public TextureWidget uiTexture { get; set; } = null!;

    /// <summary>No face pulses at present.</summary>
    [Authored] public TweenColour? tweenColor { get; set; }
}
