/*
 * Expands a file's one object, or each object of a scene, into a tree of its own. ExpandObject
 * starts from the used template's expanded copy, or from nothing, and lays the user's own keys,
 * components, children and "set" changes over it. Used templates go through ExpandObject too, so
 * they may nest, and the stack of names stops circles. What does not fit is told to the problems,
 * and the work goes on with the rest.
 */
namespace ONYR.Engine;

/// <summary>
/// Puts the templates that a template uses in their places, with what the user changes in them,
/// so that the result is one plain tree of objects.
/// </summary>
public sealed class TemplateExpander(Func<string, Node?> findTemplate, ContentProblems problems)
{
    /// <summary>
    /// These are copied over as they stand, and Set takes them as values of the object itself
    /// instead of a component's.
    /// </summary>
    private static readonly string[] ownKeys = ["object", "layer", "tag", "active", "at", "turn", "scale"];

    private readonly Stack<string> usedNow = new();

    /// <summary>Expands a file: one object, or several as a scene has them.</summary>
    public Node Expand(Node file)
    {
        if (file["objects"] is not { Items: { } roots })
        {
            var root = ExpandObject(file);
            // ExpandObject leaves "part" out, so that a used template does not make its user a
            // part; only the file's own mark is put back.
            if (file["part"] is { } part) root.Put("part", part);
            return root;
        }
        var scene = new Node(file.File, file.Line) { Entries = [] };
        // The entries go into a new node, so that replacing "objects" leaves the file's tree as it
        // was read.
        foreach (var (name, value) in file.Entries!) scene.Put(name, value);
        scene.Put("objects", new Node(file.File, file.Line) { Items = roots.ConvertAll(ExpandObject) });
        return scene;
    }

    private Node ExpandObject(Node source)
    {
        if (source.Entries is null)
        {
            problems.Add(source, "", $"An object is expected here, not {source}.");
            return Empty(source);
        }
        // The order matters: the template is the base, later steps win over it, and "set" comes
        // last so that its paths also reach children added here.
        var result = source["use"] is { } use ? Used(use) : Empty(source);
        foreach (var (name, value) in source.Entries)
        {
            if (ownKeys.Contains(name)) result.Put(name, value);
            else if (name == "components") AddComponents(result, value);
            else if (name is not ("use" or "set" or "children" or "part"))
                problems.Add(value, name,
                    $"An object has no such entry. It has {string.Join(", ", ownKeys)}, components, children, use, set and part.");
        }
        if (source["children"] is { } children)
        {
            if (children.Items is null) problems.Add(children, "children", "A list of objects is expected.");
            // The user's children go behind those of the template and replace none of them.
            var all = (result["children"] ?? Add(result, "children", new Node(result.File, result.Line) { Items = [] })).Items!;
            foreach (var child in children.Items ?? []) all.Add(ExpandObject(child));
        }
        if (source["set"] is { } set) foreach (var (path, value) in set.Entries ?? []) Set(result, path, value);
        return result;
    }

    private static Node Empty(Node at) => new(at.File, at.Line) { Entries = [] };

    private Node Used(Node use)
    {
        var name = use.Text ?? "";
        // If A uses B and B uses A, the stack holds B above A, and the message reads "A" uses
        // itself: B < A. Letter case makes no difference.
        if (usedNow.Contains(name, StringComparer.OrdinalIgnoreCase))
        {
            problems.Add(use, "use", $"\"{name}\" uses itself: {string.Join(" < ", usedNow)}.");
            return Empty(use);
        }
        if (findTemplate(name) is not { } found)
        {
            problems.Add(use, "use", $"There is no template \"{name}\".");
            return Empty(use);
        }
        usedNow.Push(name);
        // Expansion passes plain values on as the same nodes; the copy keeps later changes out of
        // the found template and out of its other uses.
        var expanded = ExpandObject(found).Copy();
        usedNow.Pop();
        return expanded;
    }

    /// <summary>
    /// Merges field by field: a template's Label with text A and size 3, given text B, ends with
    /// text B and size 3. A field that is itself a list or entries is replaced whole.
    /// </summary>
    private void AddComponents(Node target, Node components)
    {
        if (components.Entries is null && !components.IsEmpty)
            problems.Add(components, "components", "Entries are expected, such as \"Label: { text: OK }\".");
        foreach (var (name, values) in components.Entries ?? [])
        {
            var all = target["components"] ?? Add(target, "components", Empty(components));
            var fields = ExpandValue(values);
            if (all[name] is not { Entries: not null } before) all.Put(name, fields);
            else foreach (var (field, value) in fields.Entries ?? []) before.Put(field, value);
        }
    }

    /// <summary>Templates may also stand in place of a value, for components that make copies of them.</summary>
    private Node ExpandValue(Node value)
    {
        // Either entry marks the value as an object; other lists and entries are rebuilt so that
        // objects deeper inside them expand too.
        if (value["use"] is not null || value["object"] is not null) return ExpandObject(value);
        if (value.Items is null && value.Entries is null) return value;
        return new Node(value.File, value.Line)
        {
            Items = value.Items?.ConvertAll(ExpandValue),
            Entries = value.Entries?.ConvertAll(entry => KeyValuePair.Create(entry.Key, ExpandValue(entry.Value))),
        };
    }

    /// <summary>Changes one value: "Label.text", "Frame/Title/Label.text", or of an object itself "Frame/Title/active".</summary>
    private void Set(Node root, string path, Node value)
    {
        // "Frame/Title/Label.text" walks to Frame, then Title, and leaves "Label.text" as the
        // field; without a slash the root itself is the target.
        var slash = path.LastIndexOf('/');
        var target = root;
        foreach (var name in slash < 0 ? [] : path[..slash].Split('/'))
        {
            var child = target["children"]?.Items?.Find(child => child["object"]?.Text == name);
            if (child is null)
            {
                problems.Add(value, path, $"There is no object \"{name}\" below \"{target["object"]}\".");
                return;
            }
            target = child;
        }
        var field = path[(slash + 1)..];
        if (ownKeys.Contains(field))
        {
            target.Put(field, value);
            return;
        }
        // The longest matching name wins, as names may contain dots: with components "A" and
        // "A.B", the field "A.B.text" belongs to "A.B".
        var component = target["components"]?.Entries?.Where(entry => field.StartsWith(entry.Key + "."))
            .OrderByDescending(entry => entry.Key.Length).FirstOrDefault();
        if (component is not { Key: { } key, Value: { } fields })
        {
            problems.Add(value, path, $"\"{target["object"]}\" has no such component. Add new ones under \"components\".");
            return;
        }
        // A component written without fields has no entries to put into, so it gets a node that
        // has.
        if (fields.Entries is null) target["components"]!.Put(key, fields = Empty(value));
        var steps = field[(key.Length + 1)..].Split('.');
        // For "Label.font.size" this steps into "font", making it when it is missing or holds no
        // entries, and "size" is set below.
        foreach (var step in steps[..^1])
            fields = fields[step] is { Entries: not null } inner ? inner : Add(fields, step, Empty(value));
        fields.Put(steps[^1], ExpandValue(value));
    }

    private static Node Add(Node target, string name, Node value)
    {
        target.Put(name, value);
        return value;
    }
}
