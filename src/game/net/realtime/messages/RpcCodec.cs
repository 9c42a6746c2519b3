/*
 * Derives the wire form of each message record from its attributes, by reflection. A table with
 * one codec for each marked type of the assembly is built once, as the class initializes, and only
 * read afterwards. RpcManager fetches a codec with Of and calls Write to send; on arrival it looks
 * up the name with Find and calls Read, which checks the values before it constructs the record.
 */
using System.Collections.Frozen;
using System.Reflection;

namespace ONYR.Network.Realtime;

/// <summary>Turns one kind of message record into its payload and back. Enumerations travel as their numbers.</summary>
public sealed partial class RpcCodec
{
    private sealed record Field(string Key, PropertyInfo Property, Type Carried, Type? Enumeration, bool IsOptional, bool IsPoints);

    /// <summary>
    /// The names carry no namespace, so two marked records can't share one.
    /// </summary>
    private static readonly FrozenDictionary<string, RpcCodec> byName = typeof(RpcCodec).Assembly.GetTypes()
        .Where(type => type.IsDefined(typeof(RpcAttribute), inherit: false))
        .ToFrozenDictionary(type => type.Name, type => new RpcCodec(type));

    private readonly ConstructorInvoker constructor;
    private readonly Field[] fields;

    private RpcCodec(Type type)
    {
        (Name, Rules) = (type.Name, type.GetCustomAttribute<RpcAttribute>()!);
        // A record without parameters passes too, since All holds for an empty list.
        var primary = type.GetConstructors().First(made => made.GetParameters().All(given => given.IsDefined(typeof(RpcKeyAttribute))));
        constructor = ConstructorInvoker.Create(primary);
        var nullability = new NullabilityInfoContext();
        fields = Array.ConvertAll(primary.GetParameters(), given =>
        {
            var plain = Nullable.GetUnderlyingType(given.ParameterType) ?? given.ParameterType;
            // The fields keep the constructor's order, on which Read relies. A long? is carried as
            // long and optional.
            return new Field(given.GetCustomAttribute<RpcKeyAttribute>()!.Key, type.GetProperty(given.Name!)!,
                plain.IsEnum ? Enum.GetUnderlyingType(plain) : plain, plain.IsEnum ? plain : null,
                nullability.Create(given).WriteState == NullabilityState.Nullable, given.IsDefined(typeof(PointsAttribute)));
        });
    }

    public string Name { get; }

    /// <summary>The keys under which its values travel, with what they mean.</summary>
    public IEnumerable<(string Name, Type Type)> Values =>
        fields.Select(one => ($"{one.Key}={one.Property.Name}", one.Enumeration ?? one.Carried));
    public RpcAttribute Rules { get; }

    public static RpcCodec? Find(string name) => byName.GetValueOrDefault(name);

    public static RpcCodec Of(RpcMessage message) =>
        Find(message.GetType().Name) ?? throw new ArgumentException($"{message.GetType()} is not marked as a message.");

    public RpcPayload Write(RpcMessage message)
    {
        var payload = new RpcPayload();
        foreach (var field in fields)
        {
            var value = field.Property.GetValue(message);
            // Read tests for the underlying number type, which a boxed enumeration would fail.
            payload[field.Key] = value is Enum ? Convert.ChangeType(value, field.Carried) : value;
        }
        return payload;
    }

    /// <summary>Null when a value is missing, of another type, or no finite number.</summary>
    public RpcMessage? Read(RealtimeTable payload)
    {
        var values = new object?[fields.Length];
        for (var i = 0; i < fields.Length; i++)
        {
            var field = fields[i];
            var value = payload.GetValueOrDefault(field.Key);
            // Types must match exactly: a long where an int belongs drops the whole message.
            if (value is null ? !field.IsOptional : !field.Carried.IsInstanceOfType(value) || !IsFinite(value)) return null;
            // Points must be declared as int; 1,500,000 arrives as 1,000,000 and -5 as 0.
            values[i] = value is not null && field.Enumeration is { } enumeration ? Enum.ToObject(enumeration, value)
                : field.IsPoints ? MessageLimits.HoldPoints((int)value!) : value;
        }
        return (RpcMessage)constructor.Invoke(values.AsSpan());
    }

    /// <summary>
    /// One NaN or infinite component makes the sum non-finite, so a single test covers the vector.
    /// </summary>
    public static bool IsFinite(object value) => value switch
    {
        float number => float.IsFinite(number),
        Vector2 vector => float.IsFinite(vector.X + vector.Y),
        Vector3 vector => float.IsFinite(vector.X + vector.Y + vector.Z),
        _ => true,
    };
}
