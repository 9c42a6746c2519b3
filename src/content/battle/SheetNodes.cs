using System.Collections;
using ONYR.Engine;
using ONYR.Network.Realtime;

namespace ONYR.Content.Battle;

/// <summary>Makes the trees of templates from those of sheets. What is made stands at the place of what it was made from.</summary>
internal static class SheetNodes
{
    /// <summary>Entries; those without a value are left out.</summary>
    public static Node Map(this Node at, params IEnumerable<(string Name, object? Value)> entries) => new(at.File, at.Line)
    {
        Entries = [.. entries.Where(entry => entry.Value is not null)
            .Select(entry => KeyValuePair.Create(entry.Name, at.Of(entry.Value!)))],
    };

    public static Node Of(this Node at, object value) => value switch
    {
        Node node => node,
        string text => new(at.File, at.Line) { Text = text },
        bool flag => at.Of(flag ? "true" : "false"),
        IEnumerable items => new(at.File, at.Line) { Items = [.. items.Cast<object>().Select(at.Of)] },
        _ => at.Of(Convert.ToString(value)!),
    };

    public static IEnumerable<(string Name, Node Value)> Pairs(this Node? node) =>
        (node?.Entries ?? []).Select(entry => (entry.Key, entry.Value));

    /// <summary>The items of a list; a single value counts as a list of one.</summary>
    public static List<Node> Each(this Node? node) => node is null or { IsEmpty: true } ? [] : node.Items ?? [node];

    /// <summary>A copy with the entries of another on top of its own.</summary>
    public static Node With(this Node node, Node? changes) => changes is null ? node
        : changes.Map(node.Pairs().Where(own => changes[own.Name] is null).Concat(changes.Pairs())
            .Select(entry => (entry.Name, (object?)entry.Value)));

    public static Node Where(this Node node, Func<string, bool> keeps) =>
        node.Map(node.Pairs().Where(entry => keeps(entry.Name)).Select(entry => (entry.Name, (object?)entry.Value)));

    /// <summary>The entries that are authored values of a type.</summary>
    public static Node FieldsOf<T>(this Node node) => node.Where(IsFieldOf<T>);

    public static bool IsFieldOf<T>(string name) =>
        Array.Exists(Authored.Members(typeof(T)), member => member.Name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>A copy with all texts changed.</summary>
    public static Node Rewritten(this Node node, Func<string, string> change) => new(node.File, node.Line)
    {
        Text = node.Text is null ? null : change(node.Text),
        Items = node.Items?.ConvertAll(item => item.Rewritten(change)),
        Entries = node.Entries?.ConvertAll(entry => KeyValuePair.Create(entry.Key, entry.Value.Rewritten(change))),
    };

    public static bool IsTrue(this Node? node) => node?.Text == "true";

    public static float? Number(string? text) => float.TryParse(text, out var number) ? number : null;

    /// <summary>Refuses a hit that the other players' games would cut down.</summary>
    public static void RefuseExcess(this ContentProblems problems, Node hit)
    {
        Check(hit, "knockbackDistance", MessageLimits.KnockBackDistance);
        Check(hit["state"], "totalStateTime", MessageLimits.StateSeconds);
        Check(hit["state"], "potencyPercentage", MessageLimits.StatePercentage);
        Check(hit["state"], "potencyValue", MessageLimits.StateValue);
        Check(hit["state"], "reduceEnduranceValue", MessageLimits.StateWear);

        void Check(Node? at, string name, float most)
        {
            if (at?[name] is { } value && Number(value.Text) > most) problems.Add(value, name, $"No hit has more than {most}.");
        }
    }

    /// <summary>Tells of the entries that are neither named here nor pass the test.</summary>
    public static void Refuse(this ContentProblems problems, Node node, string what, string[] known, Func<string, bool>? isField = null)
    {
        foreach (var (name, value) in node.Pairs())
            if (!known.Contains(name) && isField?.Invoke(name) != true)
                problems.Add(value, name,
                    $"{what} has no such entry. It has {string.Join(", ", known)}{(isField is null ? "" : " and its record's fields")}.");
    }
}
