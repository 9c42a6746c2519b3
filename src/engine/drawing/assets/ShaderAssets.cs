namespace ONYR.Engine;

/// <summary>Shaders in packages: the code of their function alone.</summary>
internal sealed class ShaderAssets : AssetReader
{
    public override string Kind => "shader";
    public override Type Type => typeof(Shader);

    protected internal override object Decode(byte[] file) => System.Text.Encoding.UTF8.GetString(file);
    protected internal override EngineObject Make(object data, PackedAsset asset) => new Shader(asset.Name, (string)data);
}
