/*
 * Turns a value into bytes and back by the type it has at run time. Write picks the form from the
 * value's type and calls itself for the entries of tables and object arrays; Read picks the type
 * from the code in the bytes and recurses alike. Vectors, typed arrays and registered records
 * travel as extensions, which ReadExtension takes apart. Both directions look up the list that
 * Register fills, so each end needs the same registrations before such a record passes.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Numerics;
using MessagePack;

namespace ONYR.Rooms;

/// <summary>
/// Writes and reads the values that travel, as MessagePack. Each type has one fixed code and each typed array its own extension,
/// so that a byte stays a byte and an empty array keeps its type.
/// </summary>
public sealed class ValueCodec
{
    /// <summary>
    /// Customs and CustomArrays are bases to which a record's own code is added. Code 2 travels as
    /// 34 alone and as 66 in an array, and either number modulo 32 gives 2 again.
    /// </summary>
    private const sbyte Ints = 1, Strings = 2, Vector2s = 3, Vector3s = 4, Customs = 32, CustomArrays = 64;

    private sealed record Custom(Type Type, int Code, int Size, Action<Span<byte>, object> Write, Func<ReadOnlySpan<byte>, object> Read);

    private readonly List<Custom> customs = [];

    /// <summary>Lets a record of a fixed size travel, alone and in arrays. Its code lies between 0 and 31.</summary>
    public void Register<T>(int code, int size, Action<Span<byte>, T> write, Func<ReadOnlySpan<byte>, T> read) where T : notnull
    {
        // A code that is registered again loses its former type, so that reading finds one record
        // for it.
        customs.RemoveAll(custom => custom.Code == code);
        customs.Add(new(typeof(T), code, size, (bytes, value) => write(bytes, (T)value), bytes => read(bytes)));
    }

    public byte[] Encode(object? value)
    {
        var bytes = new ArrayBufferWriter<byte>(128);
        var writer = new MessagePackWriter(bytes);
        Write(ref writer, value);
        // The writer holds back what it has written until it is flushed; without this the copy
        // below would lack bytes.
        writer.Flush();
        return bytes.WrittenSpan.ToArray();
    }

    /// <exception cref="InvalidDataException">The bytes are no value.</exception>
    public object? Decode(ReadOnlyMemory<byte> bytes)
    {
        var reader = new MessagePackReader(bytes);
        var value = Read(ref reader);
        // Bytes left over mean that the sender meant something else, so the value read so far is
        // dropped.
        return reader.End ? value : throw new InvalidDataException("bytes after a value");
    }

    internal void Write(ref MessagePackWriter writer, object? value)
    {
        switch (value)
        {
            case null: writer.WriteNil(); break;
            case int number: writer.WriteInt32(number); break;
            case long number: writer.WriteInt64(number); break;
            case byte number: writer.WriteUInt8(number); break;
            case short number: writer.WriteInt16(number); break;
            case float number: writer.Write(number); break;
            case double number: writer.Write(number); break;
            case bool flag: writer.Write(flag); break;
            case string text: writer.Write(text); break;
            case byte[] bytes: writer.Write(bytes); break;
            case Vector2 vector: WriteFloats(ref writer, Vector2s, [vector.X, vector.Y]); break;
            case Vector3 vector: WriteFloats(ref writer, Vector3s, [vector.X, vector.Y, vector.Z]); break;
            case int[] numbers:
                // An empty array still writes its header with length 0, and that header is what
                // tells the reader its type.
                var body = Extension(ref writer, Ints, numbers.Length * 4);
                for (var i = 0; i < numbers.Length; i++) BinaryPrimitives.WriteInt32BigEndian(body[(i * 4)..], numbers[i]);
                writer.Advance(body.Length);
                break;
            case string[] texts:
                // The texts are encoded as an object array inside the extension. The lambda's
                // return type matters: a string[] would come back to this very case without end. A
                // null text becomes empty, because the reader accepts only strings here.
                writer.WriteExtensionFormat(new ExtensionResult(Strings, Encode(Array.ConvertAll(texts, object (text) => text ?? ""))));
                break;
            // Entries that are null are written too, so a table of changes keeps its removals.
            case RealtimeTable table:
                writer.WriteMapHeader(table.Count);
                foreach (var (key, entry) in table)
                {
                    writer.Write(key);
                    Write(ref writer, entry);
                }
                break;
            // By array covariance any array of a reference type would match. The exact check sends
            // the others to WriteCustom, as they would otherwise arrive as plain object arrays.
            case object?[] values when value.GetType() == typeof(object[]):
                writer.WriteArrayHeader(values.Length);
                foreach (var entry in values) Write(ref writer, entry);
                break;
            default: WriteCustom(ref writer, value); break;
        }
    }

    /// <summary>
    /// The caller must fill the whole span and then advance the writer by its length, or the body
    /// won't match the header.
    /// </summary>
    private static Span<byte> Extension(ref MessagePackWriter writer, int code, int length)
    {
        writer.WriteExtensionFormatHeader(new ExtensionHeader((sbyte)code, length));
        return writer.GetSpan(length)[..length];
    }

    private static void WriteFloats(ref MessagePackWriter writer, sbyte code, scoped ReadOnlySpan<float> numbers)
    {
        var body = Extension(ref writer, code, numbers.Length * 4);
        for (var i = 0; i < numbers.Length; i++) BinaryPrimitives.WriteSingleBigEndian(body[(i * 4)..], numbers[i]);
        writer.Advance(body.Length);
    }

    private void WriteCustom(ref MessagePackWriter writer, object value)
    {
        // An array is looked up by its element type, so one registration serves both forms.
        // Unregistered types end in an ArgumentException.
        var type = value.GetType().GetElementType() ?? value.GetType();
        var custom = customs.Find(known => known.Type == type) ?? throw new ArgumentException($"A {value.GetType()} can't travel.");
        var records = value as Array;
        var count = records?.Length ?? 1;
        // Three records of 12 bytes make one body of 36. The count isn't written; the reader
        // divides the length by the size.
        var body = Extension(ref writer, custom.Code + (records is null ? Customs : CustomArrays), count * custom.Size);
        for (var i = 0; i < count; i++) custom.Write(body.Slice(i * custom.Size, custom.Size), records?.GetValue(i) ?? value);
        writer.Advance(body.Length);
    }

    internal object? Read(ref MessagePackReader reader)
    {
        // Callers have one exception to expect for bad bytes. An InvalidDataException from deeper
        // down passes the filter unchanged.
        try { return Read(ref reader, 0); }
        catch (Exception e) when (e is EndOfStreamException or MessagePackSerializationException or OverflowException or ArgumentException)
        {
            throw new InvalidDataException("a value is cut short or ill-formed", e);
        }
    }

    // The reader refuses a count that the remaining bytes can't hold, so no memory is taken for a lie.
    private object? Read(ref MessagePackReader reader, int depth)
    {
        // The outermost value has depth 0, so with a limit of 8 a value at depth 9 is refused.
        // This bounds the recursion, since an overflown stack can't be caught.
        if (depth > RoomLimits.Usual.Nesting) throw new InvalidDataException("values are nested too deeply");
        // Numbers are told apart by their exact code, not by their kind. MessagePack's compact
        // integers match none of these and end as unknown codes below.
        switch (reader.NextCode)
        {
            case MessagePackCode.Int32: return reader.ReadInt32();
            case MessagePackCode.Int64: return reader.ReadInt64();
            case MessagePackCode.UInt8: return reader.ReadByte();
            case MessagePackCode.Int16: return reader.ReadInt16();
            case MessagePackCode.Float32: return reader.ReadSingle();
            case MessagePackCode.Float64: return reader.ReadDouble();
        }
        switch (reader.NextMessagePackType)
        {
            case MessagePackType.Nil:
                reader.ReadNil();
                return null;
            case MessagePackType.Boolean: return reader.ReadBoolean();
            case MessagePackType.String: return reader.ReadString();
            case MessagePackType.Binary: return reader.ReadBytes()!.Value.ToArray();
            case MessagePackType.Array:
                var values = new object?[reader.ReadArrayHeader()];
                for (var i = 0; i < values.Length; i++) values[i] = Read(ref reader, depth + 1);
                return values;
            case MessagePackType.Map:
                var table = new RealtimeTable();
                // The key is read before its value, in the order they were written. When a key
                // comes twice, the later value wins.
                for (var left = reader.ReadMapHeader(); left > 0; left--)
                    table[reader.ReadString() ?? throw new InvalidDataException("a key is missing")] = Read(ref reader, depth + 1);
                return table;
            case MessagePackType.Extension:
                var extension = reader.ReadExtensionFormat();
                // First is the whole body only while the reader runs over one unbroken piece of
                // memory, as Decode's does.
                return ReadExtension(extension.TypeCode, extension.Data.First, depth);
            default: throw new InvalidDataException($"unknown code {reader.NextCode}");
        }
    }

    private object ReadExtension(sbyte code, ReadOnlyMemory<byte> memory, int depth)
    {
        var body = memory.Span;
        // A body whose length doesn't fit its code matches no case and falls through to the
        // exception at the end.
        switch (code)
        {
            case Vector2s when body.Length == 8: return new Vector2(Float(body, 0), Float(body, 1));
            case Vector3s when body.Length == 12: return new Vector3(Float(body, 0), Float(body, 1), Float(body, 2));
            case Ints when body.Length % 4 == 0:
                var numbers = new int[body.Length / 4];
                for (var i = 0; i < numbers.Length; i++) numbers[i] = BinaryPrimitives.ReadInt32BigEndian(body[(i * 4)..]);
                return numbers;
            case Strings:
                var inner = new MessagePackReader(memory);
                // The inner array and its texts each count as a level: a string array at depth 7
                // has its texts at 9, and is refused unless empty.
                if (Read(ref inner, depth + 1) is object?[] texts && Array.TrueForAll(texts, text => text is string))
                    return Array.ConvertAll(texts, text => (string)text!);
                break;
            case >= Customs when customs.Find(known => known.Code == code % Customs) is { } custom && body.Length % custom.Size == 0:
                // An empty body passes the division above, so a lone record must also have exactly
                // its own size. For an array, empty is valid.
                if (code < CustomArrays)
                    return body.Length == custom.Size ? custom.Read(body) : throw new InvalidDataException("bad record");
                // Made with the registered type, so that the receiver gets a typed array and not
                // one of objects.
                var records = Array.CreateInstance(custom.Type, body.Length / custom.Size);
                for (var i = 0; i < records.Length; i++) records.SetValue(custom.Read(body.Slice(i * custom.Size, custom.Size)), i);
                return records;
        }
        throw new InvalidDataException($"ill-formed extension {code}");
    }

    /// <summary>
    /// The index counts floats, not bytes: 2 starts at byte 8.
    /// </summary>
    private static float Float(ReadOnlySpan<byte> body, int index) => BinaryPrimitives.ReadSingleBigEndian(body[(index * 4)..]);
}
