namespace ONYR.Engine;

/// <summary>A file whose content only its user understands: text, or bytes of a format of its own.</summary>
public sealed class TextAsset(byte[] bytes) : Asset
{
    private string? text;

    public byte[] Bytes => bytes;
    public string Text => text ??= System.Text.Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF');
}

internal sealed class TextAssets : AssetReader
{
    public override string Kind => "text";
    public override Type Type => typeof(TextAsset);

    protected internal override object Decode(byte[] file) => file;
    protected internal override EngineObject Make(object data, PackedAsset asset) => new TextAsset((byte[])data);
}
