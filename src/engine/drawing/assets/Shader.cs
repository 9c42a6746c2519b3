namespace ONYR.Engine;

/// <summary>
/// How the pixels of a triangle get their colour. The code is the body of a function that returns a colour with premultiplied alpha.
/// It knows <c>texel</c> (the texture's colour, premultiplied too), <c>tint</c> (vertex times material), <c>full</c> (the tint,
/// premultiplied), <c>lit</c> (the same in the stage's light, where half grey is neutral), <c>uv</c>, <c>picture</c> (the texture),
/// <c>light</c> and <c>world</c> (the pixel's place there). Names such as <c>_Size</c> and <c>_Mask</c> are the material's floats and
/// textures.
/// </summary>
public sealed class Shader : Asset
{
    /// <summary>Texture times colour.</summary>
    public const string Plain = "plain";

    /// <summary>Adds its light to what is behind.</summary>
    public const string Additive = "additive";

    /// <summary>A round light that fills its rectangle. It adds to what is behind and needs no picture.</summary>
    public const string Glow = "glow";

    /// <summary>
    /// For figures in the light of the stage: half grey leaves their colours as they are, brighter tints make them shine.
    /// </summary>
    public const string Figure = "figure";

    /// <summary>In the same light, for what covers all that is behind it: it costs less where no graphics card draws.</summary>
    public const string Ground = "ground";

    /// <summary>
    /// The same for a figure that must not be lost: where <see cref="Figure"/> draws over it afterwards, <see cref="Through"/> shows it
    /// again.
    /// </summary>
    public const string Sought = "sought";

    /// <summary>Draws nothing, but marks where something lies that must not be lost.</summary>
    internal const string Beneath = "beneath";

    /// <summary>What <see cref="Figure"/> becomes to mark what it covers of that.</summary>
    internal const string Covering = "covering";

    /// <summary>Draws only where such a thing is covered, and each pixel once, so that the parts in front must come first.</summary>
    public const string Through = "through";

    /// <summary>Texture times colour in the light of the stage; seen from the front only, and hidden by solid things before it.</summary>
    public const string Solid = "solid";

    public const string Grey = "grey";
    public const string Sepia = "sepia";

    /// <summary>For screen effects: spreads each pixel over "_Size" layout units.</summary>
    public const string Blur = "blur";

    /// <summary>The colour alone: for screen effects, and for plain triangles without a picture.</summary>
    public const string Fade = "fade";

    /// <summary>Shown only where the texture "_Mask" is opaque.</summary>
    public const string Masked = "masked";

    private const string Lit = "vec4 shown = texel * lit; return vec4(min(shown.rgb, shown.aaa), shown.a);";

    private static readonly Dictionary<string, string> builtIn = new()
    {
        [Plain] = "return texel * full;",
        [Additive] = "return vec4(texel.rgb * full.rgb, 0.0);",
        // Steep in the middle and flat at the edge: always the highest of three slopes.
        [Glow] = """
            float away = length(uv * 2.0 - 1.0);
            float shine = max(max(1.0 - 1.526 * away, 0.778 - 0.941 * away), max(0.357 - 0.357 * away, 0.0));
            return vec4(full.rgb * shine, 0.0);
            """,
        [Figure] = Lit,
        [Beneath] = "return tint;",
        // What is wholly transparent covers nothing.
        [Covering] = "if (texel.a == 0.0) discard; return texel;",
        [Ground] = "return texel * lit;",
        [Sought] = Lit,
        [Through] = """
            if (texel.a < 0.3) discard;
            return vec4(mix(texel.rgb, tint.rgb * texel.a, 0.35), texel.a) * tint.a;
            """,
        [Solid] = """
            vec3 normal = normalize(cross(dFdx(world), dFdy(world)));
            float shade = 0.86 + 0.14 * abs(normal.y) - 0.16 * abs(normal.x);
            vec4 shown = texel * vec4(full.rgb * light * shade, tint.a);
            if (shown.a < 0.5) discard;
            return shown;
            """,
        [Grey] = """
            float grey = dot(texel.rgb, vec3(0.299, 0.587, 0.114));
            return vec4(vec3(grey) * tint.rgb * tint.a, texel.a * tint.a);
            """,
        [Sepia] = """
            float grey = dot(texel.rgb, vec3(0.299, 0.587, 0.114));
            return vec4(vec3(1.07, 0.90, 0.66) * grey * tint.a, texel.a * tint.a);
            """,
        // The screen is 1138 layout units high.
        [Blur] = """
            vec2 size = vec2(textureSize(picture, 0));
            float reach = _Size * size.y / 1138.0;
            float level = log2(max(1.0, reach / 2.0));
            vec4 sum = vec4(0.0);
            float weights = 0.0;
            for (int y = -2; y <= 2; y++)
                for (int x = -2; x <= 2; x++)
                {
                    float weight = exp(-0.4 * float(x * x + y * y));
                    sum += weight * textureLod(picture, uv + vec2(x, y) * reach / 2.0 / size, level);
                    weights += weight;
                }
            return sum / weights * tint.a;
            """,
        [Fade] = "return vec4(tint.rgb * tint.a, tint.a);",
        [Masked] = "return texel * full * texture(_Mask, uv).a;",
    };

    private sealed class Loaded { public readonly Dictionary<string, string> Codes = new(builtIn); }

    /// <summary>Creates a shader and registers it under its name, by which materials find it.</summary>
    public Shader(string name, string code)
    {
        Name = name;
        World.State<Loaded>().Codes[name] = code;
    }

    /// <summary>The shaders that every game has, the one that everything begins with first.</summary>
    internal static IReadOnlyCollection<KeyValuePair<string, string>> BuiltIn => builtIn;

    /// <summary>Whether it shows nothing where the texture is empty.</summary>
    internal static bool KeepsEmpty(string name) => builtIn.ContainsKey(name) && name is not (Fade or Glow or Blur);

    /// <summary>Null when there is no shader of the name.</summary>
    internal static string? Find(string name) => World.State<Loaded>().Codes.GetValueOrDefault(name);
}
