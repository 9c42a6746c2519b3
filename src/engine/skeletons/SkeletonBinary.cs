/*
 * Turns a SkeletonSource into bytes and back without naming any field: what a number means follows
 * only from its position. Write and Read, and the paired helpers for pictures and timelines,
 * therefore go through the same members in the same order, and a change to one side needs the same
 * change to the other. The extension members at the end hold the shared conventions: lists carry
 * their count first, and optional texts a flag.
 */
using System.IO;

namespace ONYR.Engine;

/// <summary>The form of skeletons and motions in packages: the numbers as the game uses them.</summary>
public static class SkeletonBinary
{
    /// <summary>"SEK1", the file's first four letters.</summary>
    private const int Form = 0x314B4553;

    public static byte[] Write(SkeletonSource source)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file);
        writer.Write(Form);
        writer.Write(source.Scale);
        writer.All(source.Bones, bone =>
        {
            writer.Write(bone.Name);
            writer.Write(bone.Parent);
            writer.Write(bone.At);
            writer.Write(bone.Turn);
            writer.Write(bone.Scale);
        });
        writer.All(source.Slots, slot =>
        {
            writer.Write(slot.Name);
            writer.Write(slot.Bone);
            writer.Text(slot.Shows);
            writer.Write(slot.Colour);
        });
        writer.All(source.Reaches, reach =>
        {
            writer.Write(reach.Name);
            foreach (var bone in (ReadOnlySpan<int>)[reach.Upper, reach.Lower, reach.Target]) writer.Write(bone);
            writer.Write(reach.Tip);
            writer.Write(reach.Mix);
            writer.Write(reach.BendsForward);
        });
        writer.All(source.Follows, follow =>
        {
            writer.Write(follow.Name);
            writer.Write(follow.Bone);
            writer.Write(follow.Target);
            writer.Write(follow.MoveMix);
            writer.Write(follow.TurnMix);
        });
        writer.All(source.Pictures, picture => Write(writer, picture));
        writer.All(source.Motions, motion =>
        {
            writer.Write(motion.Name);
            writer.Write(motion.Length);
            writer.All(motion.Timelines, line => Write(writer, line));
        });
        writer.Flush();
        return file.ToArray();
    }

    /// <summary>Reads a file that this class has written; throws for any other.</summary>
    public static SkeletonSource Read(Stream file)
    {
        // Disposing the reader closes the caller's stream too, so nothing more can be read from it
        // afterwards.
        using var reader = new BinaryReader(file);
        if (reader.ReadInt32() != Form) throw new InvalidDataException("This is no skeleton.");
        // Initialisers run in the order in which they are written here, which keeps the reads in
        // step with Write; moving one of them breaks the format although it still compiles.
        return new()
        {
            Scale = reader.ReadSingle(),
            Bones =
                reader.All(() => new BoneData(reader.ReadString(), reader.ReadInt32(), reader.Pair(), reader.ReadSingle(), reader.Pair())),
            Slots = reader.All(() => new SlotData(reader.ReadString(), reader.ReadInt32(), reader.Text(), reader.Colour())),
            Reaches = reader.All(() => new ReachData(reader.ReadString(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadInt32(),
                reader.Pair(), reader.ReadSingle(), reader.ReadBoolean())),
            Follows = reader.All(() =>
                new FollowData(reader.ReadString(), reader.ReadInt32(), reader.ReadInt32(), reader.ReadSingle(), reader.ReadSingle())),
            Pictures = reader.All(() => ReadPicture(reader)),
            Motions = reader.All(() =>
                new SkeletonMotion(reader.ReadString(), reader.ReadSingle(), [.. reader.All(() => ReadLine(reader))])),
        };
    }

    /// <summary>
    /// Size and mesh are optional, so each has a flag before it; without a mesh the picture ends at
    /// that flag.
    /// </summary>
    private static void Write(BinaryWriter writer, SkeletonPicture picture)
    {
        foreach (var name in (ReadOnlySpan<string>)[picture.Slot, picture.Name, picture.Sprite]) writer.Write(name);
        writer.Write(picture.At);
        writer.Write(picture.Turn);
        writer.Write(picture.Colour);
        writer.Write(picture.Size is not null);
        if (picture.Size is { } size) writer.Write(size);
        writer.Write(picture.Mesh is not null);
        if (picture.Mesh is not { } mesh) return;
        writer.All(mesh.Points, writer.Write);
        writer.All(mesh.Uvs, writer.Write);
        writer.All(mesh.Triangles, corner => writer.Write((ushort)corner));
        // Missing weights are written as an empty list, a single zero count, which ReadMesh turns
        // back into null. Otherwise each point has a count of its own, since points may follow
        // different numbers of bones.
        writer.All(mesh.Weights ?? [], point => writer.All(point, weight =>
        {
            writer.Write((ushort)weight.Bone);
            writer.Write(weight.At);
            writer.Write(weight.Weight);
        }));
    }

    private static SkeletonPicture ReadPicture(BinaryReader reader) =>
        new(reader.ReadString(), reader.ReadString(), reader.ReadString(), reader.Pair(), reader.ReadSingle())
        {
            Colour = reader.Colour(),
            Size = reader.ReadBoolean() ? reader.Pair() : null,
            Mesh = reader.ReadBoolean() ? ReadMesh(reader) : null,
        };

    private static SkeletonMesh ReadMesh(BinaryReader reader)
    {
        var (points, uvs, triangles) = (reader.All(reader.Pair), reader.All(reader.Pair), reader.All(() => (int)reader.ReadUInt16()));
        var weights = reader.All(() => reader.All(() => new BoneWeight(reader.ReadUInt16(), reader.Pair(), reader.ReadSingle())));
        // Null matters here: SkeletonPose takes it to mean that the points lie around the slot's
        // bone, while an empty array would be indexed for a point and throw.
        return new(points, uvs, triangles, weights.Length > 0 ? weights : null);
    }

    private static void Write(BinaryWriter writer, Timeline line)
    {
        // The kind is stored as its number in TimelineKind, Rotate as 2 and Attachment as 3, so a
        // new kind put between the others would change the meaning of files already written.
        writer.Write((byte)line.Kind);
        writer.Write(line.Target);
        writer.Write((byte)line.Size);
        writer.All(line.Times, writer.Write);
        writer.All(line.Values, writer.Write);
        writer.All(line.Names, writer.Text);
        writer.All(line.Orders, order =>
        {
            // The flag keeps a null order, which stands for the order at rest, apart from an empty
            // list.
            writer.Write(order is not null);
            if (order is not null) writer.All(order, writer.Write);
        });
        // A missing ease is written as a curve with no keys, so the later eases keep their places
        // and ReadLine can restore null, the straight line.
        writer.All(line.Eases, ease => writer.All(ease?.Keys ?? [], key =>
        {
            foreach (var number in (ReadOnlySpan<float>)[key.Time, key.Value, key.In, key.Out]) writer.Write(number);
        }));
    }

    private static Timeline ReadLine(BinaryReader reader)
    {
        // These four are read ahead of the rest because the constructor needs three of them, and
        // the size lies between the target and the times in the file.
        var (kind, target, size, times) =
            ((TimelineKind)reader.ReadByte(), reader.ReadString(), reader.ReadByte(), reader.All(reader.ReadSingle));
        return new(kind, target, times)
        {
            Size = size,
            Values = reader.All(reader.ReadSingle),
            Names = reader.All(reader.Text),
            Orders = reader.All(() => reader.ReadBoolean() ? reader.All(reader.ReadString) : null),
            Eases = reader.All(() => reader.All(() => new CurveKey(reader.ReadSingle(), reader.ReadSingle(), reader.ReadSingle(),
                reader.ReadSingle())) is { Length: > 0 } keys ? new Curve(keys) : null),
        };
    }

    extension(BinaryWriter writer)
    {
        private void All<T>(IReadOnlyCollection<T> items, Action<T> write)
        {
            // The count takes seven bits a byte: up to 127 fits in one byte, and 300 becomes 0xAC
            // 0x02.
            writer.Write7BitEncodedInt(items.Count);
            foreach (var item in items) write(item);
        }

        private void Text(string? text)
        {
            // The flag keeps null apart from an empty text: a slot that shows nothing at rest has
            // null.
            writer.Write(text is not null);
            if (text is not null) writer.Write(text);
        }

        private void Write(Vector2 pair)
        {
            writer.Write(pair.X);
            writer.Write(pair.Y);
        }

        private void Write(Colour colour) => writer.Write(colour.Packed);
    }

    extension(BinaryReader reader)
    {
        private T[] All<T>(Func<T> read)
        {
            var items = new T[reader.Read7BitEncodedInt()];
            for (var i = 0; i < items.Length; i++) items[i] = read();
            return items;
        }

        private string? Text() => reader.ReadBoolean() ? reader.ReadString() : null;
        private Vector2 Pair() => new(reader.ReadSingle(), reader.ReadSingle());

        private Colour Colour()
        {
            // The lowest byte goes first into FromBytes: 0x80FF4020 is passed on as 0x20, 0x40,
            // 0xFF, 0x80. With one byte a channel, a colour keeps 256 steps of each.
            var packed = reader.ReadUInt32();
            return Engine.Colour.FromBytes((byte)packed, (byte)(packed >> 8), (byte)(packed >> 16), (byte)(packed >> 24));
        }
    }
}
