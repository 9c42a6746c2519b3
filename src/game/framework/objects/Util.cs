namespace Engine.Extensions;

/// <summary>Copies of templates, new objects, and texts for sizes and addresses.</summary>
public static partial class Util
{
    /// <summary>A copy below the root, at that place in it.</summary>
    public static SceneObject Instantiate(SceneObject resource, SceneObject? root, Vector3 pos, Vector3 scale)
    {
        var copy = Copying.Copy(resource);
        copy.Transform.LocalPosition = pos;
        copy.Transform.LocalScale = scale;
        copy.SetParent(root.Exists() ? root : null, keepWorld: false);
        return copy;
    }

    /// <summary>A copy below the parent with the template's own scale.</summary>
    public static SceneObject Instantiate(SceneObject resource, SceneObject? parent, Vector3 pos = default) =>
        Instantiate(resource, parent, pos, resource.Transform.LocalScale);

    public static T Instantiate<T>(SceneObject resource, SceneObject? root, Vector3 pos, Vector3 scale) where T : class =>
        Instantiate(resource, root, pos, scale).GetComponent<T>()!;

    public static T Instantiate<T>(SceneObject resource, SceneObject? parent, Vector3 pos = default) where T : class =>
        Instantiate(resource, parent, pos).GetComponent<T>()!;

    /// <summary>The component of a copy of the object that carries the template component.</summary>
    public static T Instantiate<T>(T template, SceneObject? parent, Vector3 pos = default) where T : Component =>
        Instantiate<T>(template.SceneObject, parent, pos);

    public static T CreateObject<T>(string objName, Vector3 pos = default, Quaternion? frame = null) where T : Component, new()
    {
        var made = new SceneObject(objName);
        made.Transform.LocalPosition = pos;
        made.Transform.LocalRotation = frame ?? Quaternion.Identity;
        return made.AddComponent<T>();
    }

    public static T CreateObject<T>(string objName, SceneObject? parent, Vector3 pos = default, Vector3? scale = null)
        where T : Component, new()
    {
        var made = new SceneObject(objName, parent.Exists() ? parent : null);
        made.Transform.LocalPosition = pos;
        made.Transform.LocalScale = scale ?? Vector3.One;
        return made.AddComponent<T>();
    }

    /// <summary>What code wants of a loaded asset: the asset itself, or a component of a template.</summary>
    public static T? GetTypesAsset<T>(EngineObject? asset, bool isInstantiate) where T : class => asset switch
    {
        SceneObject template when template.Exists() => Part<T>(isInstantiate ? template.Instantiate() : template),
        Component part when part.Exists() && isInstantiate => Part<T>(part.SceneObject.Instantiate()),
        _ => asset.Exists() ? asset as T : null,
    };

    private static T? Part<T>(SceneObject thing) where T : class => thing as T ?? thing.GetComponent<T>();

    /// <summary>The address with the parameters that have a key and a value, percent-encoded where it must be.</summary>
    public static string CreateUrl(string url, params KeyValuePair<string, object?>[]? parameters)
    {
        if (parameters is not { Length: > 0 }) return url;
        var pairs = from pair in parameters
                    let value = Convert.ToString(pair.Value)
                    where !string.IsNullOrEmpty(pair.Key) && !string.IsNullOrEmpty(value)
                    select $"{pair.Key}={value}";
        return new Uri($"{url}?{string.Join('&', pairs)}").AbsoluteUri;
    }

    public static float ToGBSize(long size) => size / (float)(1 << 30);
    public static float ToMBSize(long size) => size / (float)(1 << 20);
    public static float ToKBSize(long size) => size / (float)(1 << 10);
    public static string ToGBSizeString(long size) => ToGBSize(size).ToString("F2") + " GB";
    public static string ToMBSizeString(long size) => ToMBSize(size).ToString("F2") + " MB";
    public static string ToKBSizeString(long size) => ToKBSize(size).ToString("F2") + " KB";

    /// <summary>In the largest unit of which there is a whole one.</summary>
    public static string ToMemSizeString(long size) => size switch
    {
        >= 1 << 30 => ToGBSizeString(size),
        >= 1 << 20 => ToMBSizeString(size),
        >= 1 << 10 => ToKBSizeString(size),
        _ => size + " Byte",
    };
}
