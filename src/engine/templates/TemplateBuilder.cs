namespace ONYR.Engine;

/// <summary>Finds an asset of a type by the name that content gives; null when there is none.</summary>
public delegate EngineObject? AssetFinder(Type type, string name);

/// <summary>
/// Makes scene objects of an expanded template: first the whole tree, then the values, since these may refer to all of it.
/// </summary>
public sealed class TemplateBuilder(AssetFinder findAsset, ContentProblems problems)
{
    /// <summary>A template: the tree of one object, outside of every scene.</summary>
    public SceneObject Build(Node template)
    {
        var reader = new TemplateReader(findAsset, problems, this);
        var root = MakeTree(template, reader, layer: 0);
        reader.FillAll([root]);
        return root;
    }

    /// <summary>The root objects of a scene; they may refer to each other.</summary>
    public List<SceneObject> BuildScene(Node scene)
    {
        if (scene["objects"] is not { Items: { } nodes }) return [Build(scene)];
        var reader = new TemplateReader(findAsset, problems, this);
        var roots = nodes.ConvertAll(node => MakeTree(node, reader, layer: 0));
        reader.FillAll(roots);
        return roots;
    }

    /// <summary>An asset whose class has authored members: the entry "record" names it.</summary>
    public Asset? BuildRecord(Node record, Type type) => new TemplateReader(findAsset, problems, this).ReadRecord(record, type);

    /// <summary>A child is on its parent's layer unless it names its own.</summary>
    private SceneObject MakeTree(Node node, TemplateReader reader, int layer)
    {
        var name = node["object"]?.Text;
        if (string.IsNullOrEmpty(name)) problems.Add(node, "object", "An object needs a name.");
        var made = SceneObject.Detached(name ?? "");
        made.Tag = node["tag"]?.Text ?? "";
        made.SetActive(Own(reader, node, "active", true));
        made.Transform.LocalPosition = Own(reader, node, "at", Vector3.Zero);
        made.Transform.LocalRotation = Own(reader, node, "turn", Quaternion.Identity);
        made.Transform.LocalScale = Own(reader, node, "scale", Vector3.One);
        if (node["layer"] is { } ownLayer && (layer = LayerNames.Find(ownLayer.Text ?? "")) < 0)
        {
            problems.Add(ownLayer, "layer", $"There is no layer \"{ownLayer}\".");
            layer = 0;
        }
        made.Layer = layer;
        foreach (var (className, values) in node["components"]?.Entries ?? [])
        {
            // A second component of one class carries a mark behind its name: "TweenAlpha#2".
            var type = TypeNames.Find(className.Split('#')[0], typeof(Component), out var problem);
            if (type is null)
            {
                problems.Add(values, className, problem!);
                continue;
            }
            var component = (Component)Activator.CreateInstance(type, nonPublic: true)!;
            made.Attach(component);
            reader.Add(component, className, values);
        }
        foreach (var child in node["children"]?.Items ?? []) MakeTree(child, reader, layer).SetParent(made, keepWorld: false);
        return made;
    }

    private static T Own<T>(TemplateReader reader, Node node, string name, T usual) =>
        node[name] is { } value && reader.TryRead(value, typeof(T), name, out var read) && read is T own ? own : usual;
}
