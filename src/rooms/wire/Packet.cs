using System.Buffers;
using MessagePack;

namespace ONYR.Rooms;

/// <summary>A packet is a run of entries, each an array of an <see cref="Op"/> and its fields.</summary>
public static class Packet
{
    /// <summary>Knows no custom records: those lie inside payloads, which only clients open.</summary>
    internal static readonly ValueCodec Plain = new();

    public static void Add(this IBufferWriter<byte> packet, Op op, params ReadOnlySpan<object?> fields)
    {
        var writer = new MessagePackWriter(packet);
        writer.WriteArrayHeader(fields.Length + 1);
        writer.WriteUInt8((byte)op);
        foreach (var field in fields) Plain.Write(ref writer, field);
        writer.Flush();
    }

    public static byte[] Of(Op op, params ReadOnlySpan<object?> fields)
    {
        var packet = new ArrayBufferWriter<byte>(64);
        packet.Add(op, fields);
        return packet.WrittenSpan.ToArray();
    }

    /// <summary>Takes the first entry off the packet, to be matched as <c>[Op.Join, RealtimeTable own, string name]</c>.</summary>
    /// <exception cref="InvalidDataException">The bytes are no entry.</exception>
    public static object?[] Take(ref ReadOnlyMemory<byte> packet)
    {
        var reader = new MessagePackReader(packet);
        if (Plain.Read(ref reader) is not object?[] { Length: > 0 } entry || entry[0] is not byte op)
            throw new InvalidDataException("an entry has no kind");
        entry[0] = (Op)op;
        packet = packet[(int)reader.Consumed..];
        return entry;
    }
}
