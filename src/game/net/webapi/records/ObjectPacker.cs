using System.Buffers;
using MessagePack;

namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>The one packer of the process.</summary>
public static class MsgPacker
{
    public static ObjectPacker ObjectPack { get; } = new();
}

/// <summary>Turns records into MessagePack maps that are keyed by the names of their fields, and back.</summary>
public sealed class ObjectPacker
{
    /// <summary>Of all lists together, ten times ours: an empty entry takes a byte on its way, and hundreds in memory.</summary>
    private const int MostEntries = 20_000;

    /// <summary>What a record of this type holds, by the names under which it travels.</summary>
    public static IEnumerable<(string Name, Type Type)> ValuesOf(Type type) => new RecordCodec(type).Values;

    public byte[] Pack(object? record)
    {
        var buffer = new ArrayBufferWriter<byte>(256);
        var writer = new MessagePackWriter(buffer);
        if (record is null) writer.WriteNil();
        else Codec.Of(record.GetType()).Write(ref writer, record);
        writer.Flush();
        return buffer.WrittenSpan.ToArray();
    }

    /// <summary>Skips what the type doesn't know; fields that the bytes don't have keep the zero of their type.</summary>
    public T? Unpack<T>(ReadOnlyMemory<byte> bytes) => (T?)Unpack(typeof(T), bytes);

    public object? Unpack(Type type, ReadOnlyMemory<byte> bytes)
    {
        var reader = new MessagePackReader(bytes);
        var left = MostEntries;
        return Codec.Of(type).Read(ref reader, ref left);
    }

    public string ToJson(object? record) => MessagePackSerializer.ConvertToJson(Pack(record));

    public T? FromJson<T>(string json) => (T?)FromJson(typeof(T), json);

    public object? FromJson(Type type, string json) => Unpack(type, MessagePackSerializer.ConvertFromJson(json));
}
