/*
 * Packs a skeleton and its atlases into one file and turns that file back into a usable asset.
 * Write is the builder's half; Decode undoes it into a Data record, and Make then binds the
 * record's skeleton to atlases made through the shared AtlasAssets reader. The order of the parts
 * is the whole format, so Write and Decode must change together.
 */
using System.IO;

namespace ONYR.Engine;

/// <summary>Skeletons in packages, each with the atlases that hold its pictures.</summary>
public sealed class SkeletonAssets : AssetReader
{
    private sealed record Data(SkeletonSource Skeleton, object[] Atlases) : IShared
    {
        /// <summary>
        /// One freed atlas is enough to count the whole record as freed.
        /// </summary>
        public bool IsFreed => Array.Exists(Atlases, atlas => atlas is IShared { IsFreed: true });
        public IEnumerable<TextureData> Pictures => Atlases.OfType<IShared>().SelectMany(atlas => atlas.Pictures);
    }

    private static readonly AtlasAssets atlases = new();

    public override string Kind => "skeleton";
    public override Type Type => typeof(SkeletonData);
    protected internal override bool IsSlow => true;

    /// <summary>The file's form; the content builder writes it, with the files of the atlases.</summary>
    public static byte[] Write(SkeletonSource skeleton, params IReadOnlyCollection<byte[]> atlases)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(atlases.Count);
        foreach (var atlas in atlases)
        {
            writer.Write(atlas.Length);
            writer.Write(atlas);
        }
        writer.Write(SkeletonBinary.Write(skeleton));
        writer.Flush();
        return file.ToArray();
    }

    protected internal override object? Decode(byte[] file)
    {
        using var reader = new BinaryReader(new MemoryStream(file));
        var pictures = new object?[reader.ReadInt32()];
        for (var i = 0; i < pictures.Length; i++) pictures[i] = atlases.Decode(reader.ReadBytes(reader.ReadInt32()));
        // The skeleton has no length before it: it starts where the last atlas ended. A single
        // atlas that decodes to null makes the whole result null.
        return Array.TrueForAll(pictures, picture => picture is not null)
            ? new Data(SkeletonBinary.Read(reader.BaseStream), pictures!) : null;
    }

    protected internal override EngineObject Make(object data, PackedAsset asset)
    {
        var (skeleton, pictures) = (Data)data;
        return skeleton.Bind([.. pictures.Select(picture => (Atlas)atlases.Make(picture, asset))], data);
    }
}
