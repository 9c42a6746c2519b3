namespace ONYR.Engine;

/// <summary>
/// Makes copies of templates and of live objects: the tree, its components and their authored data.
/// References into the copied tree point into the copy, all others stay as they are.
/// </summary>
public static class Copying
{
    /// <summary>A text that is seen takes as much memory for so many letters as a component.</summary>
    private const int LettersOfComponent = 8;

    /// <summary>What was copied, with its twins, and how many entries of lists and parts of texts went along.</summary>
    private sealed class Twins : Dictionary<EngineObject, EngineObject> { public int Weight; }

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
        World.Current.Scenes.Admit(template);
        var made = new Twins();
        var copy = CopyTree(template, made);
        foreach (var (original, twin) in made)
            if (original is Component) CopyMembers(original, twin, made);
        copy.Weigh(made.Weight);
        return copy;
    }

    private static SceneObject CopyTree(SceneObject original, Twins made)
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

    private static void CopyMembers(object original, object twin, Twins made)
    {
        foreach (var member in Authored.Members(original.GetType()))
        {
            var value = member.Get(original);
            if (value is string text) made.Weight += text.Length / LettersOfComponent;
            member.Set(twin, member.IsShared ? value : CopyValue(value, made));
        }
    }

    private static object? CopyValue(object? value, Twins made)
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
                made.Weight += signal.Bindings.Count();
                return heard;
            case Array array:
                var items = (Array)array.Clone();
                made.Weight += items.Length;
                for (var i = 0; i < items.Length; i++) items.SetValue(CopyValue(items.GetValue(i), made), i);
                return items;
            case IList list:
                var copies = (IList)Activator.CreateInstance(list.GetType())!;
                made.Weight += list.Count;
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
