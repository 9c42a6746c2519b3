using System.IO;
using System.Runtime.CompilerServices;

namespace ONYR.Engine;

/// <summary>Atlases in packages: the list of their sprites, then the picture that holds them.</summary>
public sealed class AtlasAssets : AssetReader
{
    private sealed record Data(AtlasSprite[] Sprites, TextureData Texture) : IShared
    {
        public bool IsFreed => Texture.IsFreed;
        public IEnumerable<TextureData> Pictures => [Texture];
    }

    /// <summary>The list of sprites lives as long as the picture does.</summary>
    private static readonly ConditionalWeakTable<TextureData, Data> lists = [];

    public override string Kind => "atlas";
    public override Type Type => typeof(Atlas);
    protected internal override bool IsSlow => true;

    /// <summary>The file's form; the content builder writes it.</summary>
    public static byte[] Write(IReadOnlyCollection<AtlasSprite> sprites, byte[] picture)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(sprites.Count);
        foreach (var (name, x, y, width, height, border) in sprites)
        {
            writer.Write(name);
            foreach (var number in (ReadOnlySpan<int>)[x, y, width, height, border.Left, border.Bottom, border.Right, border.Top])
                writer.Write((ushort)number);
        }
        writer.Write(picture);
        writer.Flush();
        return file.ToArray();
    }

    protected internal override object? Decode(byte[] file)
    {
        using var reader = new BinaryReader(new MemoryStream(file));
        var sprites = new AtlasSprite[reader.ReadInt32()];
        for (var i = 0; i < sprites.Length; i++)
            sprites[i] = new(reader.ReadString(), Number(), Number(), Number(), Number(), new(Number(), Number(), Number(), Number()));
        if (PackedPixels.Read(file.AsMemory((int)reader.BaseStream.Position)) is not { } texture) return null;
        return lists.GetValue(texture, _ => new Data(sprites, texture));

        int Number() => reader.ReadUInt16();
    }

    protected internal override EngineObject Make(object data, PackedAsset asset)
    {
        var (sprites, texture) = (Data)data;
        return new Atlas(new Texture(texture, asset.Name), sprites);
    }
}
