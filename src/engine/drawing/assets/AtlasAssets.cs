/*
 * Writes an atlas as one binary file and turns such a file back into an Atlas. Write and Decode
 * must agree on the layout: the sprite count, a name and nine 16-bit numbers for each sprite, the
 * sheet count, then a length and the bytes of each sheet. Decode yields the Data from which Make
 * builds the textures and the Atlas.
 */
using System.IO;
using System.Runtime.CompilerServices;

namespace ONYR.Engine;

/// <summary>Atlases in packages: the list of their sprites, then the sheets that hold them.</summary>
public sealed class AtlasAssets : AssetReader
{
    private sealed record Data(AtlasSprite[] Sprites, TextureData[] Sheets) : IShared
    {
        public bool IsFreed => Sheets[0].IsFreed;

        /// <summary>The other sheets hold what is seldom seen. They wait, packed, until it is drawn or woken.</summary>
        public IEnumerable<TextureData> Pictures => [Sheets[0]];
    }

    /// <summary>The list of sprites lives as long as the first sheet does.</summary>
    private static readonly ConditionalWeakTable<TextureData, Data> lists = [];

    public override string Kind => "atlas";
    public override Type Type => typeof(Atlas);
    protected internal override bool IsSlow => true;

    /// <summary>The file's form; the content builder writes it.</summary>
    public static byte[] Write(IReadOnlyCollection<AtlasSprite> sprites, params IReadOnlyCollection<byte[]> sheets)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(sprites.Count);
        foreach (var sprite in sprites)
        {
            var (name, x, y, width, height, border) = sprite;
            writer.Write(name);
            // Decode reads these in the same order, Sheet last. Only values from 0 to 65535 come
            // back unchanged from 16 bits.
            ReadOnlySpan<int> numbers = [x, y, width, height, border.Left, border.Bottom, border.Right, border.Top, sprite.Sheet];
            foreach (var number in numbers) writer.Write((ushort)number);
        }
        writer.Write(sheets.Count);
        foreach (var sheet in sheets)
        {
            writer.Write(sheet.Length);
            writer.Write(sheet);
        }
        writer.Flush();
        return file.ToArray();
    }

    protected internal override object? Decode(byte[] file)
    {
        using var reader = new BinaryReader(new MemoryStream(file));
        var sprites = new AtlasSprite[reader.ReadInt32()];
        // Arguments are evaluated from left to right and the initializer after them, which matches
        // the written order.
        for (var i = 0; i < sprites.Length; i++)
            sprites[i] = new(reader.ReadString(), Number(), Number(), Number(), Number(), new(Number(), Number(), Number(), Number()))
            {
                Sheet = Number(),
            };
        var sheets = new TextureData[reader.ReadInt32()];
        for (var i = 0; i < sheets.Length; i++)
        {
            var length = reader.ReadInt32();
            if (PackedPixels.Read(file.AsMemory((int)reader.BaseStream.Position, length)) is not { } sheet) return null;
            sheets[i] = sheet;
            // The sheet was read from the array, not through the reader, so the stream must be
            // moved past it by hand.
            reader.BaseStream.Position += length;
        }
        // Keyed by the first sheet's object, so a file needs at least one. If that object is
        // already in the table, its earlier Data is returned.
        return lists.GetValue(sheets[0], _ => new Data(sprites, sheets));

        int Number() => reader.ReadUInt16();
    }

    protected internal override EngineObject Make(object data, PackedAsset asset)
    {
        var (sprites, sheets) = (Data)data;
        return new Atlas(Array.ConvertAll(sheets, sheet => new Texture(sheet, asset.Name)), sprites);
    }
}
