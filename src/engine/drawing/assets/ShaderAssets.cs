using System.IO;
using System.Text.RegularExpressions;

namespace ONYR.Engine;

/// <summary>Shaders in packages: the code of their function alone.</summary>
internal sealed partial class ShaderAssets : AssetReader
{
    public override string Kind => "shader";
    public override Type Type => typeof(Shader);

    [GeneratedRegex(@"\b(for|while|do)\b|[#\\]")]
    private static partial Regex LoopPattern();

    [GeneratedRegex(@"/\*.*?(\*/|\z)|//[^\n]*", RegexOptions.Singleline)]
    private static partial Regex CommentPattern();

    /// <summary>Nothing ends a loop on a graphics card, so what may come from any server has none, nor what could stand for one.</summary>
    protected internal override object Decode(byte[] file) =>
        CommentPattern().Replace(System.Text.Encoding.UTF8.GetString(file), " ") is var code && !LoopPattern().IsMatch(code) ? code
            : throw new InvalidDataException("A shader in a package has no loops and no macros.");

    protected internal override EngineObject Make(object data, PackedAsset asset) => new Shader(asset.Name, (string)data);
}
