/*
 * Fills components in two phases: Add only queues them while the tree is being made, and FillAll
 * gives them their values once all objects exist, because a reference may point to an object made
 * later. Refer takes signals, assets and references to objects, and returns false for other types.
 * Paths and bindings start from the object being filled, which FillAll keeps in a field that Walk
 * and FindTarget read. A record is read without such an object, so a path in it is told as a
 * problem.
 */
namespace ONYR.Engine;

/// <summary>
/// Reads the values of a template's components: beside plain ones also references into the tree, assets and event bindings.
/// </summary>
internal sealed class TemplateReader(AssetFinder findAsset, ContentProblems problems, TemplateBuilder builder) : ValueReader(problems)
{
    /// <summary>
    /// The name is kept as written, with a mark such as "#2", since Part tells two components of
    /// one class apart by it.
    /// </summary>
    private readonly List<(Component Component, string Name, Node Values)> waiting = [];
    private IReadOnlyList<SceneObject> roots = [];
    private SceneObject? at;

    public void Add(Component component, string name, Node values) => waiting.Add((component, name, values));

    public void FillAll(IReadOnlyList<SceneObject> all)
    {
        roots = all;
        foreach (var (component, name, values) in waiting)
        {
            // Must be set before Fill, as paths in the values start here.
            at = component.SceneObject;
            Fill(component, values, name);
            // Runs right after this component is filled, while those later in the list still wait
            // for their values.
            if (component is IAuthoredCheck check) check.Check((property, text) => Blame(component, property, name, values, text));
        }
    }

    /// <summary>Names the file that set the value, which may be one that only uses the component's template.</summary>
    private void Blame(Component component, string property, string name, Node values, string text)
    {
        var field = Camel(Array.Find(Authored.Members(component.GetType()), member => member.Property.Name == property)?.Name ?? property);
        // Points to the value's own place if it was written, otherwise to the component's entry.
        Problems.Add(values[field] ?? values, $"{name}.{field}", text);
    }

    public Asset? ReadRecord(Node record, Type type) => TryRecord(record, type, type.Name, out var made) ? (Asset)made! : null;

    /// <summary>
    /// True means that the type was dealt with here, even if the value stayed null because a
    /// problem was told. Generic interfaces, such as those of lists, are not taken for references.
    /// </summary>
    protected override bool Refer(Node node, Type type, string field, out object? value)
    {
        value = null;
        if (typeof(Signal).IsAssignableFrom(type)) value = ReadSignal(node, type, field);
        else if (typeof(Asset).IsAssignableFrom(type)) value = ReadAsset(node, type, field);
        else if (type == typeof(SceneObject) || type.IsInterface && !type.IsGenericType || typeof(Component).IsAssignableFrom(type))
            value = ReadReference(node, type, field);
        else return false;
        return true;
    }

    private object? ReadAsset(Node node, Type type, string field)
    {
        // Entries are a record written in place, a text is the name of an asset. An empty value
        // gives null without a problem.
        if (node.Entries is not null) return TryRecord(node, type, field, out var made) ? made : null;
        if (string.IsNullOrEmpty(node.Text)) return null;
        var found = findAsset(type, node.Text);
        if (found is null) Problems.Add(node, field, $"There is no {type.Name} \"{node.Text}\".");
        return found;
    }

    /// <summary>A path from this object, such as "Frame/Title" or "../Ok", or a whole template that the component will copy.</summary>
    private object? ReadReference(Node node, Type type, string field)
    {
        // A template written in place is built by a reader of its own, so the queue and the
        // current object here stay untouched.
        if (node.Entries is not null) return Part(builder.Build(node), type, "", node, field);
        if (node.IsEmpty) return null;
        // "Frame/Title:TweenAlpha#2" gives the path and the component's written name; without a
        // colon the type alone decides.
        var parts = (node.Text ?? "").Split(':', 2);
        if (at is not null && Walk(parts[0]) is { } target) return Part(target, type, parts.ElementAtOrDefault(1) ?? "", node, field);
        Problems.Add(node, field, at is null ? "A record can't refer to objects." : $"There is no object \"{node}\" from \"{at.Name}\".");
        return null;
    }

    private object? Part(SceneObject target, Type type, string className, Node node, string field)
    {
        if (type == typeof(SceneObject)) return target;
        // A written name is looked up in the queue, where the marks are known. No match gives a
        // null component, which fails the type test below and is told.
        var found = className.Length == 0 ? target.GetComponent(type)
            : waiting.Find(known => known.Component.SceneObject == target && known.Name == className).Component;
        if (type.IsInstanceOfType(found)) return found;
        Problems.Add(node, field, $"\"{target.Name}\" has no {(className.Length == 0 ? type.Name : className)}.");
        return null;
    }

    /// <summary>
    /// Follows a path from the current object; an empty one gives that object. From a root,
    /// "../Other" climbs to null, which stands for the level above, and then finds Other among the
    /// roots.
    /// </summary>
    private SceneObject? Walk(string path)
    {
        var here = at;
        foreach (var name in path.Split('/', StringSplitOptions.RemoveEmptyEntries))
        {
            if (name == ".") continue;
            // Above the topmost object stand all roots of the scene.
            var next = name == ".." ? here?.Parent : (here?.Children ?? roots).FirstOrDefault(child => child.Name == name);
            // Climbing above a root is allowed once; another ".." from there, or a name that isn't
            // found, ends the walk.
            if (next is null && (name != ".." || here is null)) return null;
            here = next;
        }
        return here;
    }

    private object? ReadSignal(Node node, Type type, string field)
    {
        // A signal is made even when no binding can be read, so it is then empty and not null. A
        // single text counts as a list of one.
        var signal = (Signal)Activator.CreateInstance(type)!;
        foreach (var binding in node.Items ?? [node])
            if (ReadBinding(binding, type, field) is { } read) signal.Add(read);
        return signal;
    }

    /// <summary>
    /// "Component.Method" on this object or the nearest above that has it, "Path/Component.Method", either with "(argument)".
    /// </summary>
    private Binding? ReadBinding(Node node, Type signal, string field)
    {
        if (string.IsNullOrEmpty(node.Text)) return null;
        // The argument is cut off first, so that its slashes and dots don't count:
        // "Panel/Sound.Play(ui/ok)" leaves "Panel/Sound.Play", with the slash at 5 and the dot at
        // 11.
        var open = node.Text.IndexOf('(');
        var call = open < 0 ? node.Text : node.Text[..open];
        var slash = call.LastIndexOf('/');
        var dot = call.LastIndexOf('.');
        // Also catches a text with neither sign, as both are then -1.
        if (dot <= slash || open >= 0 && !node.Text.EndsWith(')'))
        {
            Problems.Add(node, field, $"\"{node.Text}\" is no call; write \"Component.Method\".");
            return null;
        }
        var (className, method) = (call[(slash + 1)..dot], call[(dot + 1)..]);
        // Without a slash the path is null and the search climbs; with one, only the object at
        // that path is asked.
        var target = FindTarget(slash < 0 ? null : call[..slash], className);
        var callable = target is null ? null : Callables.Find(target.GetType(), method);
        if (callable is null)
        {
            Problems.Add(node, field, target is null
                ? $"There is no {className} {(slash < 0 ? "here or above" : $"at \"{call[..slash]}\"")}."
                : $"{target.GetType().Name} has no callable method \"{method}\".");
            return null;
        }
        // Stays null when no parentheses are written. A method that needs an argument then fits
        // only if the signal has a single type argument that can be assigned to it.
        object? argument = null;
        if (open >= 0)
        {
            var words = new Node(node.File, node.Line) { Text = node.Text[(open + 1)..^1] };
            if (callable.ArgumentType is null) Problems.Add(node, field, $"{method} takes no argument.");
            else TryRead(words, callable.ArgumentType, field, out argument);
        }
        else if (callable.ArgumentType is { } wanted && !(signal.GetGenericArguments() is [var given] && wanted.IsAssignableFrom(given)))
            Problems.Add(node, field, $"{method} needs a {wanted.Name}; write \"{node.Text}(…)\".");
        return new Binding(target!, method, argument);
    }

    private Component? FindTarget(string? path, string className)
    {
        if (path is not null) return Walk(path)?.Components.FirstOrDefault(component => IsCalled(component.GetType(), className));
        // Starts at the object itself, so the nearest match hides those further up.
        for (var above = at; above is not null; above = above.Parent)
            if (above.Components.FirstOrDefault(component => IsCalled(component.GetType(), className)) is { } found) return found;
        return null;
    }

    /// <summary>A component answers to the names of its class and of its bases.</summary>
    private static bool IsCalled(Type type, string className)
    {
        // Component itself is left out, so its name finds nothing. Generic classes answer without
        // their arity, and a full name counts only when the text has a dot: "Game.Panel.Open" asks
        // for "Game.Panel".
        for (var at = type; at is not null && at != typeof(Component); at = at.BaseType)
            if (at.Name.Split('`')[0] == className || className.Contains('.') && TypeNames.FullName(at) == className) return true;
        return false;
    }
}
