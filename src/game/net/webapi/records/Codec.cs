/*
 * Maps .NET types to MessagePack readers and writers for ObjectPacker and RecordCodec. Of looks a
 * type up in a shared cache that starts with the scalars, and Make builds the rest: lists and
 * arrays get a ListCodec, other classes and structs a RecordCodec. Codecs call each other for
 * nested values, and one budget of list entries runs through a whole read.
 */
using System.Collections.Concurrent;
using MessagePack;

namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>Writes and reads the values of one type.</summary>
internal abstract class Codec
{
    private static readonly ConcurrentDictionary<Type, Codec> known = new()
    {
        [typeof(bool)] = new Scalar<bool>((ref w, v) => w.Write(v), (ref r) => r.ReadBoolean()),
        [typeof(byte)] = new Scalar<byte>((ref w, v) => w.Write(v), (ref r) => r.ReadByte()),
        [typeof(short)] = new Scalar<short>((ref w, v) => w.Write(v), (ref r) => r.ReadInt16()),
        [typeof(int)] = new Scalar<int>((ref w, v) => w.Write(v), (ref r) => r.ReadInt32()),
        [typeof(long)] = new Scalar<long>((ref w, v) => w.Write(v), (ref r) => r.ReadInt64()),
        [typeof(float)] = new Scalar<float>((ref w, v) => w.Write(v), (ref r) => r.ReadSingle()),
        [typeof(double)] = new Scalar<double>((ref w, v) => w.Write(v), (ref r) => r.ReadDouble()),
        [typeof(string)] = new Scalar<string>((ref w, v) => w.Write(v), (ref r) => r.ReadString()!),
    };

    /// <summary>
    /// The value is not null: callers write nil themselves.
    /// </summary>
    public abstract void Write(ref MessagePackWriter writer, object value);

    /// <summary>None for nil.</summary>
    /// <param name="left">How many entries there may still be in lists.</param>
    public abstract object? Read(ref MessagePackReader reader, ref int left);

    /// <summary>
    /// Element and field codecs are looked up only when a value is written or read, so a record
    /// that contains its own type doesn't recurse without end here.
    /// </summary>
    public static Codec Of(Type type) => known.GetOrAdd(type, Make);

    private static Codec Make(Type type)
    {
        // A boxed int? is either null or a plain boxed int, so the codec of int serves both.
        if (Nullable.GetUnderlyingType(type) is { } underlying) return Of(underlying);
        if (type.IsArray) return new ListCodec(type.GetElementType()!, isArray: true);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>))
            return new ListCodec(type.GetGenericArguments()[0], isArray: false);
        if (type.IsPrimitive || type.IsEnum || type.IsInterface) throw new NotSupportedException($"Records can't hold a {type}.");
        return new RecordCodec(type);
    }

    /// <summary>
    /// Passed by ref because the writer keeps its position in itself; a copy would advance alone.
    /// </summary>
    private delegate void Writer<T>(ref MessagePackWriter writer, T value);
    private delegate T Reader<T>(ref MessagePackReader reader);

    private sealed class Scalar<T>(Writer<T> write, Reader<T> read) : Codec where T : notnull
    {
        public override void Write(ref MessagePackWriter writer, object value) => write(ref writer, (T)value);
        public override object? Read(ref MessagePackReader reader, ref int left) => reader.TryReadNil() ? null : read(ref reader);
    }

    private sealed class ListCodec(Type element, bool isArray) : Codec
    {
        public override void Write(ref MessagePackWriter writer, object value)
        {
            var list = (IList)value;
            // Chosen by the declared element type, so an item of a derived class travels with the
            // fields of the element type only.
            var codec = Of(element);
            writer.WriteArrayHeader(list.Count);
            foreach (var item in list)
                if (item is null) writer.WriteNil();
                else codec.Write(ref writer, item);
        }

        public override object? Read(ref MessagePackReader reader, ref int left)
        {
            if (reader.TryReadNil()) return null;
            var length = reader.ReadArrayHeader();
            // Charged before the array is made, so a huge length allocates nothing. Nested lists
            // share the budget: from 20,000, a list of 3 leaves 19,997 for everything after it.
            if ((left -= length) < 0) throw new MessagePackSerializationException("The lists are too long.");
            var array = Array.CreateInstance(element, length);
            var codec = Of(element);
            // A nil entry leaves its slot at the default, such as 0 in an int array.
            for (var i = 0; i < array.Length; i++)
                if (codec.Read(ref reader, ref left) is { } item) array.SetValue(item, i);
            // The variable's type is Array and not object[], so it goes to the list's constructor
            // as one argument instead of being spread into many.
            return isArray ? array : Activator.CreateInstance(typeof(List<>).MakeGenericType(element), array);
        }
    }
}
