/*
 * Turns a short piece of fragment code into a linked OpenGL program. The constructor finds the
 * names in the code that start with an underscore and a capital, declares them as uniforms, puts
 * all into the template and looks up the locations. GlRenderer keeps one program for each name and
 * fading, and builds it anew when the code changes. Uniforms go to the program in use, so Use must
 * come before SetFades or any other setting.
 */
using System.Text.RegularExpressions;
using Silk.NET.OpenGL;

namespace ONYR.Engine;

/// <summary>A shader as the graphics card runs it.</summary>
internal sealed partial class GlProgram
{
    /// <summary>
    /// In full the colour is multiplied by its alpha, as the blending expects. In lit the light
    /// counts double, so that a light of 0.5 leaves the colour as it is.
    /// </summary>
    private const string Vertex = """
        #version 330 core
        layout(location = 0) in vec3 position;
        layout(location = 1) in vec2 place;
        layout(location = 2) in vec4 colour;
        uniform mat4 toClip;
        uniform vec4 textureParts;
        uniform vec4 materialColour;
        uniform vec3 light;
        out vec2 uv;
        out vec4 tint;
        out vec4 full;
        out vec4 lit;
        out vec3 world;
        void main()
        {
            world = position;
            gl_Position = toClip * vec4(position, 1.0);
            uv = textureParts.xy + place * textureParts.zw;
            tint = colour * materialColour;
            full = vec4(tint.rgb * tint.a, tint.a);
            lit = vec4(full.rgb * light * 2.0, tint.a);
        }
        """;

    /// <summary>
    /// The marks in braces are filled by Replace, not by string.Format, so the shader's own braces
    /// stay single. The #line makes error messages count from the code's first line.
    /// </summary>
    private const string Fragment = """
        #version 330 core
        in vec2 uv;
        in vec4 tint;
        in vec4 full;
        in vec4 lit;
        in vec3 world;
        uniform sampler2D picture;
        uniform vec3 light;
        {0}
        out vec4 result;
        vec4 shade(vec4 texel)
        {
        #line 1
        {1}
        }
        void main()
        {
            result = shade(texture(picture, uv));
            {2}
        }
        """;

    private const string Fading = """
        vec2 shown = clamp((gl_FragCoord.yy - fades.xy) * fades.zw, 0.0, 1.0);
        result *= shown.x * shown.y;
        """;

    /// <summary>
    /// Rows start at 0.5, so (row + 1) * 1 is above 1 and both factors are clamped to 1.
    /// </summary>
    public static readonly Vector4 NoFades = new(-1, -1, 1, 1);

    private readonly GL gl;
    private readonly uint id;
    private readonly int fadesPlace;
    /// <summary>
    /// Starts at zero like the uniform itself after linking, so that the first comparison is right,
    /// too.
    /// </summary>
    private Vector4 setFades;

    /// <param name="fades">Most pictures don't fade at an edge, and cost less without the sum for it.</param>
    public GlProgram(GL gl, string name, string code, bool fades = false)
    {
        this.gl = gl;
        (Name, Code, Fades) = (name, code, fades);
        // From "texture(_Mask, uv).r * _Strength" come a sampler _Mask and a float _Strength. A
        // texture must be named directly as the first argument of such a call, or it is declared
        // as a float.
        var textures = TextureUses().Matches(code).Select(match => match.Groups[1].Value).Distinct().ToArray();
        var floats = Names().Matches(code).Select(match => match.Value).Distinct().Except(textures).ToArray();
        var uniforms = textures.Select(texture => $"uniform sampler2D {texture};")
            .Concat(floats.Select(value => $"uniform float {value};")).Append(fades ? "uniform vec4 fades;" : "");
        id = gl.CreateProgram();
        var vertex = Compile(ShaderType.VertexShader, Vertex);
        var fragment = Compile(ShaderType.FragmentShader, Fragment.Replace("{0}", string.Join('\n', uniforms)).Replace("{1}", code)
            .Replace("{2}", fades ? Fading : ""));
        gl.LinkProgram(id);
        // Attached, they would stay in memory as long as the program.
        gl.DetachShader(id, vertex);
        gl.DetachShader(id, fragment);
        if (gl.GetProgram(id, ProgramPropertyARB.LinkStatus) == 0)
            Log.Error($"The shader \"{name}\" does not link: {gl.GetProgramInfoLog(id)}");
        // A uniform that the shader doesn't use has the location -1, which OpenGL ignores when it
        // is set.
        ToClip = gl.GetUniformLocation(id, "toClip");
        TextureParts = gl.GetUniformLocation(id, "textureParts");
        MaterialColour = gl.GetUniformLocation(id, "materialColour");
        Light = gl.GetUniformLocation(id, "light");
        fadesPlace = gl.GetUniformLocation(id, "fades");
        Floats = [.. floats.Select(value => (value, gl.GetUniformLocation(id, value)))];
        Textures = textures;
        // Uniform1 writes to the program in use, so this one replaces whatever was in use before.
        gl.UseProgram(id);
        gl.Uniform1(gl.GetUniformLocation(id, "picture"), 0);
        // Unit 0 belongs to the main picture. GlRenderer binds the others in the order of
        // Textures, which must match.
        for (var i = 0; i < textures.Length; i++) gl.Uniform1(gl.GetUniformLocation(id, textures[i]), i + 1);
    }

    public string Name { get; }
    public string Code { get; }
    public bool Fades { get; }
    public int ToClip { get; }
    public int TextureParts { get; }
    public int MaterialColour { get; }
    public int Light { get; }
    public (string Name, int Location)[] Floats { get; }

    /// <summary>The names of further textures, the first in unit 1.</summary>
    public string[] Textures { get; }

    public bool IsSolid => Name == Shader.Solid;

    public void Use() => gl.UseProgram(id);

    /// <summary>
    /// Y of fade is the length at the bottom, X that at the top. Rows 100 to 300 with a fade of
    /// (20, 10) give (100, 300, 0.1, -0.05): rows 105 and 290 are both half visible. A length of 0
    /// keeps the values of NoFades and avoids a division by zero.
    /// </summary>
    public static Vector4 FadesOf(int bottom, int top, Vector2 fade)
    {
        var fades = NoFades;
        if (fade.Y > 0) (fades.X, fades.Z) = (bottom, 1 / fade.Y);
        if (fade.X > 0) (fades.Y, fades.W) = (top, -1 / fade.X);
        return fades;
    }

    /// <summary>The pixels' rows at which pictures fade in and out, and how steeply.</summary>
    public void SetFades(Vector4 wanted)
    {
        if (!Fades || wanted == setFades) return;
        setFades = wanted;
        gl.Uniform4(fadesPlace, wanted.X, wanted.Y, wanted.Z, wanted.W);
    }

    public void Delete() => gl.DeleteProgram(id);

    private uint Compile(ShaderType type, string source)
    {
        var shader = gl.CreateShader(type);
        gl.ShaderSource(shader, source);
        gl.CompileShader(shader);
        if (gl.GetShader(shader, ShaderParameterName.CompileStatus) == 0)
            Log.Error($"The shader \"{Name}\" does not compile: {gl.GetShaderInfoLog(shader)}");
        gl.AttachShader(id, shader);
        // Still attached, the shader is only marked for deletion; it goes when the constructor
        // detaches it.
        gl.DeleteShader(shader);
        return shader;
    }

    [GeneratedRegex(@"texture\w*\s*\(\s*(_[A-Z]\w*)")]
    private static partial Regex TextureUses();

    /// <summary>
    /// The name must begin at a word's start: neither a_Mask nor _mask is found.
    /// </summary>
    [GeneratedRegex(@"\b_[A-Z]\w*")]
    private static partial Regex Names();
}
