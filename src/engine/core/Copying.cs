namespace ONYR.Engine;

/// <summary>
/// Makes copies of templates and of live objects: the tree, its components and their authored data.
/// References into the copied tree point into the copy, all others stay as they are.
/// </summary>
public static class Copying
{
    /// <summary>Instantiates a template below a parent, or at the scene's root, keeping its local position.</summary>
    public static SceneObject Instantiate(this SceneObject template, SceneObject? parent = null)
    {
        var copy = Copy(template);
        if (parent.Exists()) copy.SetParent(parent, keepWorld: false);
        else copy.EnterScene();
        return copy;
    }

    /// <summary>Instantiates a template at the scene's root, with the given position and rotation.</summary>
    public static SceneObject Instantiate(this SceneObject template, Vector3 position, Quaternion rotation)
    {
        var copy = Copy(template);
        copy.Transform.LocalPosition = position;
        copy.Transform.LocalRotation = rotation;
        copy.EnterScene();
        return copy;
    }

    /// <summary>Makes a copy that is in no scene yet, so that it can be changed before its hooks run.</summary>
    public static SceneObject Copy(SceneObject template)
    {
        var made = new Dictionary<EngineObject, EngineObject>();
        var copy = CopyTree(template, made);
        foreach (var (original, twin) in made)
            if (original is Component) CopyMembers(original, twin, made);
        return copy;
    }

    private static SceneObject CopyTree(SceneObject original, Dictionary<EngineObject, EngineObject> made)
    {
        var copy = SceneObject.Detached(original.Name);
        made.Add(original, copy);
        copy.Layer = original.Layer;
        copy.Tag = original.Tag;
        copy.SetActive(original.ActiveSelf);
        copy.Transform.LocalPosition = original.Transform.LocalPosition;
        copy.Transform.LocalRotation = original.Transform.LocalRotation;
        copy.Transform.LocalScale = original.Transform.LocalScale;
        foreach (var component in original.Components)
        {
            var twin = (Component)Activator.CreateInstance(component.GetType())!;
            made.Add(component, twin);
            copy.Attach(twin);
        }
        foreach (var child in original.Children) CopyTree(child, made).SetParent(copy, keepWorld: false);
        return copy;
    }

    private static void CopyMembers(object original, object twin, Dictionary<EngineObject, EngineObject> made)
    {
        foreach (var member in Authored.Members(original.GetType()))
        {
            var value = member.Get(original);
            member.Set(twin, member.IsShared ? value : CopyValue(value, made));
        }
    }

    private static object? CopyValue(object? value, Dictionary<EngineObject, EngineObject> made)
    {
        switch (value)
        {
            case null: return null;
            case Asset: return value;
            case EngineObject thing: return made.GetValueOrDefault(thing, thing);
            case Signal signal:
                var heard = (Signal)Activator.CreateInstance(signal.GetType())!;
                foreach (var binding in signal.Bindings)
                    heard.Add(binding with { Target = (Component)made.GetValueOrDefault(binding.Target, binding.Target) });
                return heard;
            case Array array:
                var items = (Array)array.Clone();
                for (var i = 0; i < items.Length; i++) items.SetValue(CopyValue(items.GetValue(i), made), i);
                return items;
            case IList list:
                var copies = (IList)Activator.CreateInstance(list.GetType())!;
                foreach (var item in list) copies.Add(CopyValue(item, made));
                return copies;
        }
        var type = value.GetType();
        if (IsShared(type) || Authored.Members(type).Length == 0) return value;
        var record = Activator.CreateInstance(type)!;
        CopyMembers(value, record, made);
        return record;
    }

    internal static bool IsShared(Type type) => type.IsValueType || type == typeof(string) || typeof(Asset).IsAssignableFrom(type);
}
