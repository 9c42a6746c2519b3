namespace ONYR.Engine;

/// <summary>
/// How the pixels of a triangle get their colour. The code is the body of a function that returns a colour with premultiplied alpha
/// from <c>texel</c> (the texture's colour, premultiplied too), <c>tint</c> (vertex times material, not premultiplied) and <c>uv</c>.
/// </summary>
public sealed class Shader : Asset
{
    /// <summary>Texture times colour.</summary>
    public const string Plain = "plain";

    /// <summary>Adds its light to what is behind.</summary>
    public const string Additive = "additive";

    /// <summary>Texture times colour in the light of the stage, hidden by what stands before it.</summary>
    public const string Solid = "solid";

    /// <summary>Without colour.</summary>
    public const string Grey = "grey";

    /// <summary>Shown only where the texture "_Mask" is opaque.</summary>
    public const string Masked = "masked";

    public Shader(string name, string code) => (Name, Code) = (name, code);

    public string Code { get; }
}
