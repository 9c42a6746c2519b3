/*
 * Builds .NET values from node trees, guided by the wanted type. TryRead is the centre: it tries
 * references, empty nodes, vectors, lists, plain text, records and constructors in that order, and
 * the first that applies decides. Lists, records and constructor arguments call it again for their
 * parts, with a field path that grows on the way, such as "a.b[2]". Mistakes in the text are added
 * to the shared problems, and lists and records go on after them, so that one reading can tell
 * several.
 */
using System.Collections.Concurrent;
using System.Globalization;
using System.Reflection;

namespace ONYR.Engine;

/// <summary>
/// Turns authored text into values of any type: numbers, enums, colours, vectors, lists, records with authored members.
/// What only a template can know (references into its tree, assets) is asked of <see cref="Refer"/>.
/// </summary>
internal class ValueReader(ContentProblems problems)
{
    private delegate bool Parse(string text, out object? value);

    /// <summary>
    /// A null is kept too, for types that have no parser, so that the search by reflection isn't
    /// repeated for them.
    /// </summary>
    private static readonly ConcurrentDictionary<Type, Parse?> parsers = new();

    public ContentProblems Problems => problems;

    /// <summary>Resolves references to engine objects and signals. True when the type is one of those, even without a value.</summary>
    protected virtual bool Refer(Node node, Type type, string field, out object? value)
    {
        // False sends TryRead on to the other ways of reading; an override that returns true ends
        // the search there.
        value = null;
        return false;
    }

    /// <summary>Fills the authored members that the entries name, and says which ones are wrong or missing.</summary>
    public void Fill(object owner, Node entries, string field)
    {
        var type = owner.GetType();
        var members = Authored.Members(type);
        // Holds members that were named, even if their value couldn't be read, so that a bad value
        // isn't also told as missing.
        var given = new List<AuthoredMember?>();
        foreach (var (name, node) in entries.Entries ?? [])
        {
            var path = $"{field}.{name}";
            // "sprite" is enough for a SpriteName.
            var member = Find(members, name) ?? Find(members, name + "Name");
            given.Add(member);
            if (member is null) problems.Add(node, path, $"{type.Name} has no such authored value. It has {Names(members)}.");
            else if (TryRead(node, member.Type, path, out var value)) SetMember(owner, member, value, node, path);
        }
        // A required member is missing only if nobody named it and the constructor left it null.
        // Value types, nullable ones among them, are never told as missing.
        foreach (var member in members)
            if (!given.Contains(member) && !member.Type.IsValueType && member.Get(owner) is null && member.IsRequired)
                problems.Add(entries, $"{field}.{Camel(member.Name)}", $"A {member.Type.Name} must be given.");
    }

    private static AuthoredMember? Find(AuthoredMember[] members, string name) =>
        Array.Find(members, member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    private void SetMember(object owner, AuthoredMember member, object? value, Node node, string path)
    {
        // A setter may refuse a value by throwing. That becomes a problem at the node's place, and
        // the other members are still filled.
        try { member.Set(owner, value); }
        catch (Exception e) { problems.Add(node, path, (e.InnerException ?? e).Message); }
    }

    /// <summary>False when the text does not fit the type; the problem is then told. An empty number keeps its usual value.</summary>
    public bool TryRead(Node node, Type type, string field, out object? value)
    {
        // An "int?" is read as an int, since a boxed value is the same for both.
        type = Nullable.GetUnderlyingType(type) ?? type;
        value = null;
        // A type that Refer claims goes no further, even when nothing was found; no problem is
        // added here for that case.
        if (Refer(node, type, field, out value)) return value is not null || node.IsEmpty;
        // Nothing written means null for a reference type. For a value type the result is false
        // without a problem, so Fill leaves the member as it was.
        if (node.IsEmpty) return !type.IsValueType;
        // A vector may be written as one number or as a list, so this has to come before both
        // lists and text.
        if (Vectors.IsVector(type)) return Vectors.TryRead(node, type, out value) || Wrong(node, type, field);
        if (type.IsArray) return TryList(node, type.GetElementType()!, field, out value);
        // Matches List<T> and the interfaces it fulfils, such as IReadOnlyList<T>. The items are
        // first read into an array, which the list's constructor then copies.
        if (type.IsGenericType && type.GetGenericArguments() is [var item] && type.IsAssignableFrom(typeof(List<>).MakeGenericType(item)))
            return TryList(node, item, field, out value)
                && (value = Activator.CreateInstance(typeof(List<>).MakeGenericType(item), value)) is not null;
        if (node.Text is { } text)
        {
            // Text goes either to a parser or to Wrong, never on to records or constructors. A
            // member of type object keeps the text as a string.
            if (type != typeof(string) && type != typeof(object))
                return parsers.GetOrAdd(type, FindParser) is { } parse && parse(text, out value) || Wrong(node, type, field);
            value = text;
            return true;
        }
        // The node is a list or a mapping from here on. A type with authored members counts as a
        // record even if a list was written, which TryRecord then refuses.
        if (Authored.Members(type).Length > 0 || !type.IsValueType && node.Entries is not null
            && type.GetConstructor(Type.EmptyTypes) is not null) return TryRecord(node, type, field, out value);
        return TryConstruct(node, type, field, out value);
    }

    /// <summary>
    /// Returns false in every case, so that callers can end a condition or a method with it.
    /// </summary>
    private bool Wrong(Node node, Type type, string field)
    {
        var wanted = type.IsEnum ? $"one of {string.Join(", ", Enum.GetNames(type).Select(Camel))}"
            : type == typeof(Colour) ? $"a colour: #RRGGBB, {string.Join(", ", Palette.Names)}" : $"a {type.Name}";
        problems.Add(node, field, $"\"{node}\" is not {wanted}.");
        return false;
    }

    private bool TryList(Node node, Type item, string field, out object? value)
    {
        value = null;
        if (node.Items is not { } nodes)
        {
            problems.Add(node, field, $"A list is expected, not {node}.");
            return false;
        }
        // An item that can't be read keeps the default at its index, and the list still counts as
        // read: [1, x, 3] as int gives 1, 0, 3 and one problem at "[1]".
        var array = Array.CreateInstance(item, nodes.Count);
        for (var i = 0; i < nodes.Count; i++)
            if (TryRead(nodes[i], item, $"{field}[{i}]", out var read)) array.SetValue(read, i);
        value = array;
        return true;
    }

    /// <summary>An object with authored members. The entry "record" names its class where the type leaves a choice.</summary>
    protected bool TryRecord(Node node, Type type, string field, out object? value)
    {
        value = null;
        if (node.Entries is null) return Wrong(node, type, field);
        var entries = node;
        // The chosen class must fit the type asked for, which Find checks.
        if (node["record"] is { } named)
        {
            if (TypeNames.Find(named.Text ?? "", type, out var problem) is not { } chosen)
            {
                problems.Add(named, field, problem!);
                return false;
            }
            type = chosen;
            // Without "record", as Fill would tell it as an unknown member. File and line stay, so
            // that problems still point to the right place.
            entries = new Node(node.File, node.Line) { Entries = node.Entries.FindAll(entry => entry.Key != "record") };
        }
        // Asked before the check for a constructor, so a type with its own reader may be abstract
        // or lack an empty constructor.
        if (Written.ReaderOf(type) is { } read)
        {
            value = read(entries, this, field);
            return true;
        }
        // A struct often has no empty constructor that reflection can see, yet the activator can
        // make one; hence the exception for value types.
        if (type.IsAbstract || type.GetConstructor(Type.EmptyTypes) is null && !type.IsValueType)
        {
            problems.Add(node, field, $"A {type.Name} can't be written here; name the class of your choice under \"record\".");
            return false;
        }
        value = Activator.CreateInstance(type)!;
        Fill(value, entries, field);
        return true;
    }

    /// <summary>A small value such as a vector: its parts in order, or by name.</summary>
    private bool TryConstruct(Node node, Type type, string field, out object? value)
    {
        value = null;
        // A constructor whose only parameter is an array takes the whole list, however long, and
        // goes before those that take the parts singly.
        if (node.Items is not null
            && Array.Find(type.GetConstructors(), c => c.GetParameters() is [{ ParameterType.IsArray: true }]) is { } ofMany)
        {
            var isRead = TryList(node, ofMany.GetParameters()[0].ParameterType.GetElementType()!, field, out value);
            if (isRead) value = ofMany.Invoke([value]);
            return isRead;
        }
        // The shortest constructor that fits wins. For two items, (a, b) goes before (a, b, c =
        // 0), and (a, b, c) without a default is out. With entries only the written names are
        // checked here; a parameter left without a value shows in the loop below.
        var constructor = type.GetConstructors()
            .Where(c => c.GetParameters() is { Length: > 0 } all && (node.Items is { } items
                ? all.Length >= items.Count && all.Skip(items.Count).All(p => p.HasDefaultValue)
                : node.Entries!.All(entry => Array.Exists(all, p => Is(p, entry.Key)))))
            .MinBy(c => c.GetParameters().Length);
        if (constructor is null) return Wrong(node, type, field);
        var parameters = constructor.GetParameters();
        var arguments = new object?[parameters.Length];
        for (var i = 0; i < parameters.Length; i++)
        {
            var parameter = parameters[i];
            var part = node.Items is { } items ? items.ElementAtOrDefault(i) : node.Entries!.Find(entry => Is(parameter, entry.Key)).Value;
            if (part is not null)
            {
                // One part that fails ends the whole value, unlike in a list, because the
                // constructor needs all its arguments.
                if (!TryRead(part, parameter.ParameterType, $"{field}.{parameter.Name}", out arguments[i])) return false;
            }
            else if (parameter.HasDefaultValue) arguments[i] = parameter.DefaultValue;
            else return Wrong(node, type, field);
        }
        value = constructor.Invoke(arguments);
        return true;

        static bool Is(ParameterInfo parameter, string name) => string.Equals(parameter.Name, name, StringComparison.OrdinalIgnoreCase);
    }

    private static Parse? FindParser(Type type)
    {
        if (type == typeof(bool)) return static (string text, out object? value) =>
            (value = text switch { "true" => true, "false" => false, _ => null }) is not null;
        if (type == typeof(Colour))
            return static (string text, out object? value) => (value = Palette.TryRead(text, out var colour) ? colour : null) is not null;
        if (type.IsEnum)
            return (string text, out object? value) => Enum.TryParse(type, text, ignoreCase: true, out value) && Known(type, value!);
        // The type argument is known only at run time, so Parsed is closed over it by reflection
        // once; the delegate then stays in the cache.
        if (!type.GetInterfaces().Any(i => i.IsGenericType && i.GetGenericTypeDefinition() == typeof(IParsable<>))) return null;
        return typeof(ValueReader).GetMethod(nameof(Parsed), BindingFlags.NonPublic | BindingFlags.Static)!.MakeGenericMethod(type)
            .CreateDelegate<Parse>();
    }

    /// <summary>
    /// Enum.TryParse also takes numbers, so "99" would pass without this check. Flags are let
    /// through, since a combination such as "A, B" needn't be defined as a value of its own.
    /// </summary>
    private static bool Known(Type type, object value) => type.IsDefined(typeof(FlagsAttribute)) || Enum.IsDefined(type, value);

    /// <summary>
    /// The invariant culture makes "1.5" the same number whatever the machine's language is.
    /// </summary>
    private static bool Parsed<T>(string text, out object? value) where T : IParsable<T> =>
        (value = T.TryParse(text, CultureInfo.InvariantCulture, out var parsed) ? parsed : null) is not null;

    private static string Names(AuthoredMember[] members) => string.Join(", ", members.Select(member => Camel(member.Name)));

    /// <summary>
    /// "SpriteName" becomes "spriteName"; a name without small letters, such as "ID", stays as it
    /// is.
    /// </summary>
    protected static string Camel(string name) => name.Any(char.IsLower) ? char.ToLowerInvariant(name[0]) + name[1..] : name;
}
