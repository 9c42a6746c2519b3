using System.Collections.Concurrent;
using System.Reflection;

namespace ONYR.Engine;

/// <summary>
/// A record whose written form is its own: it reads itself. What does not fit, it tells the reader's problems and leaves out.
/// </summary>
internal interface IWritten<TSelf>
{
    static abstract TSelf Read(Node node, ValueReader reader, string field);
}

internal static class Written
{
    private static readonly ConcurrentDictionary<Type, Func<Node, ValueReader, string, object>?> readers = new();

    /// <summary>What reads a type with a form of its own; null for all others.</summary>
    public static Func<Node, ValueReader, string, object>? ReaderOf(Type type) => readers.GetOrAdd(type, static type =>
        Array.Exists(type.GetInterfaces(), i =>
            i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IWritten<>) && i.GetGenericArguments()[0] == type)
            ? typeof(Written).GetMethod(nameof(Read), BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(type)
                .CreateDelegate<Func<Node, ValueReader, string, object>>()
            : null);

    private static object Read<T>(Node node, ValueReader reader, string field) where T : class, IWritten<T> => T.Read(node, reader, field);
}
