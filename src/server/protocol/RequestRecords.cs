using System.Collections.Concurrent;
using System.ComponentModel.DataAnnotations;
using System.IO;
using System.Reflection;
using System.Text;
using System.Text.Json;
using MessagePack;

namespace ONYR.Server.Protocol;

/// <summary>
/// Reads the record of a request, and refuses with 400 what no client would send. A controller can rely on the record's declaration:
/// what isn't nullable is there, texts and lists have a bounded length, lists have no empty entries, and numbers are finite.
/// </summary>
internal static class RequestRecords
{
    /// <summary>The largest request is a raid's snapshot.</summary>
    public const int MostBytes = 512 * 1024;

    private const int MostDepth = 16, MostEntries = 2000, LongestText = 1000;

    private static readonly ConcurrentDictionary<Type, (FieldInfo Field, bool IsNeeded, int LongestText)[]> fieldsOf = new();

    public static object Read(Type type, byte[] body, bool isJson)
    {
        object? record = null;
        try
        {
            // Both parsers recurse, so the depth is measured first.
            if (isJson ? IsShallowJson(body) : IsShallowPack(body))
                record = isJson ? MsgPacker.ObjectPack.FromJson(type, Encoding.UTF8.GetString(body))
                    : MsgPacker.ObjectPack.Unpack(type, body);
        }
        catch (Exception e) when (e is MessagePackSerializationException or JsonException or EndOfStreamException or OverflowException
            or FormatException)
        {
            // Refused below.
        }
        Check(record ?? throw new Refusal(Refusal.BadRequest, "The body holds no record."), "The record");
        return record;
    }

    private static bool IsShallowJson(byte[] body)
    {
        var reader = new Utf8JsonReader(body, new JsonReaderOptions { MaxDepth = MostDepth });
        return reader.Read() && reader.TrySkip() && !reader.Read();
    }

    /// <summary>True for exactly one value that nests no deeper than the limit.</summary>
    private static bool IsShallowPack(byte[] body)
    {
        var reader = new MessagePackReader(body);
        Span<long> left = stackalloc long[MostDepth + 1];
        left[0] = 1;
        for (var depth = 0; depth >= 0;)
        {
            if (left[depth]-- == 0) depth--;
            else if (reader.NextMessagePackType is not (MessagePackType.Array or MessagePackType.Map)) reader.Skip();
            else if (depth == MostDepth) return false;
            else left[++depth] = reader.NextMessagePackType == MessagePackType.Map ? 2L * reader.ReadMapHeader() : reader.ReadArrayHeader();
        }
        return reader.End;
    }

    private static void Check(object value, string name, int longestText = LongestText)
    {
        switch (value)
        {
            case string text when text.Length > longestText: throw new Refusal(Refusal.BadRequest, $"{name} is too long.");
            case float.NaN or float.PositiveInfinity or float.NegativeInfinity or double.NaN or double.PositiveInfinity
                or double.NegativeInfinity:
                throw new Refusal(Refusal.BadRequest, $"{name} is no number.");
            case string or ValueType:
                return;
            case IList list:
                if (list.Count > MostEntries) throw new Refusal(Refusal.BadRequest, $"{name} is too long.");
                foreach (var entry in list) Check(entry ?? throw new Refusal(Refusal.BadRequest, $"{name} has an empty entry."), name);
                return;
        }
        foreach (var (field, isNeeded, longest) in fieldsOf.GetOrAdd(value.GetType(), Describe))
        {
            if (field.GetValue(value) is { } inner) Check(inner, field.Name, longest);
            else if (isNeeded) throw new Refusal(Refusal.BadRequest, $"{field.Name} is missing.");
        }
    }

    /// <summary>The few records with longer texts say so.</summary>
    private static (FieldInfo, bool, int)[] Describe(Type type)
    {
        var declared = new NullabilityInfoContext();
        return [.. type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            .Select(field => (field, declared.Create(field).ReadState == NullabilityState.NotNull,
                field.GetCustomAttribute<MaxLengthAttribute>()?.Length ?? LongestText))];
    }
}
