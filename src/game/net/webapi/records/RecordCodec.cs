using System.Reflection;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json.Serialization;
using MessagePack;

namespace Plovak.Brova.Client.Network.WebAPI;

/// <summary>
/// A record as a map. It holds every field that the record's own type declares and the inherited ones that are not private,
/// so what a base class keeps for itself never travels.
/// </summary>
internal sealed class RecordCodec(Type type) : Codec
{
    private sealed class Field(FieldInfo info)
    {
        public readonly FieldInfo Info = info;
        public readonly byte[] Name = Encoding.UTF8.GetBytes(NameOf(info));
        public readonly Type Type = info.FieldType;
        private Codec? codec;
        public Codec Codec => codec ??= Of(Type);

        /// <summary>The field behind a property goes by the property's name. What is renamed in the code keeps the old one here.</summary>
        private static string NameOf(FieldInfo info)
        {
            var name = info.Name[0] == '<' ? info.Name[1..info.Name.IndexOf('>')] : info.Name;
            var member = (MemberInfo?)info.DeclaringType!.GetProperty(name, All) ?? info;
            return member.GetCustomAttribute<JsonPropertyNameAttribute>()?.Name ?? name;
        }
    }

    private const BindingFlags All = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly Field[] fields = [.. type.GetFields(All).Select(info => new Field(info))];

    public IEnumerable<(string Name, Type Type)> Values => fields.Select(one => (Encoding.UTF8.GetString(one.Name), one.Type));

    public override void Write(ref MessagePackWriter writer, object value)
    {
        writer.WriteMapHeader(fields.Length);
        foreach (var field in fields)
        {
            writer.WriteString(field.Name);
            if (field.Info.GetValue(value) is { } item) field.Codec.Write(ref writer, item);
            else writer.WriteNil();
        }
    }

    public override object? Read(ref MessagePackReader reader, ref int left)
    {
        if (reader.TryReadNil()) return null;
        var record = RuntimeHelpers.GetUninitializedObject(type);
        var next = 0;
        for (var more = reader.ReadMapHeader(); more > 0; more--)
        {
            if (Find(ref reader, ref next) is not { } field) reader.Skip();
            else if (field.Codec.Read(ref reader, ref left) is { } item) field.Info.SetValue(record, item);
        }
        return record;
    }

    /// <summary>Keys mostly come in the order of the fields, so the search begins after the last one found.</summary>
    private Field? Find(ref MessagePackReader reader, ref int next)
    {
        if (reader.NextMessagePackType != MessagePackType.String)
        {
            reader.Skip();
            return null;
        }
        if (!reader.TryReadStringSpan(out var key)) key = Encoding.UTF8.GetBytes(reader.ReadString()!);
        for (var i = 0; i < fields.Length; i++)
        {
            var field = fields[(next + i) % fields.Length];
            if (!key.SequenceEqual(field.Name)) continue;
            next += i + 1;
            return field;
        }
        return null;
    }
}
