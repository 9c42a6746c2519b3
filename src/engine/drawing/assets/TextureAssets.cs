/*
 * Turns a package's picture file into pixel data that still waits to be unpacked, then wraps it in
 * a texture named after the asset.
 */
namespace ONYR.Engine;

/// <summary>Pictures in packages.</summary>
internal sealed class TextureAssets : AssetReader
{
    public override string Kind => "texture";
    public override Type Type => typeof(Texture);
    protected internal override bool IsSlow => true;

    /// <summary>
    /// Checks only the file's structure, so damaged pixels go unnoticed until they are unpacked.
    /// </summary>
    protected internal override object? Decode(byte[] file) => PackedPixels.Read(file);
    protected internal override EngineObject Make(object data, PackedAsset asset) => new Texture((TextureData)data, asset.Name);
}
