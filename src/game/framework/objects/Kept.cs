/*
 * Extension methods and static helpers for copying components, walking and rebuilding object
 * hierarchies, instantiating prefabs and converting between text, bytes and hex. The renderer and
 * transform methods mostly forward to the scene object they belong to, so search order and the
 * treatment of inactive objects are decided there. Component copying runs through GetCopyOf, which
 * goes over the members that Authored lists for the class. The methods hold no state of their own,
 * but many change the hierarchy or component they are called on.
 */
using System.IO;
using System.Text;

namespace Engine.Extensions;

/// <summary>Changes a mesh and all meshes below it.</summary>
public static class MeshRendererExtensions
{
    public static void ResetMeshRendererShader(this MeshRenderer self) => self.SceneObject.ResetMeshRendererShaders();
    /// <summary>
    /// Has no effect while AssetBundleSetting.IsAssetBundleDirectAccess is set, because
    /// ReleaseMaterials returns early then.
    /// </summary>
    public static void Release(this MeshRenderer self) => self.SceneObject.ReleaseMeshRenderer();
}

public static partial class ParticleSystemExtensions
{
    public static void Release(this ParticleSystem self) => self.SceneObject.ReleaseParticle();
}

public static class Vector2Extension
{
    /// <summary>Turns it counter-clockwise.</summary>
    public static Vector2 Rotate(this Vector2 self, float deg)
    {
        // At 90 degrees sin is 1 and cos about 0, so (1, 0) becomes (0, 1) within rounding.
        var (sin, cos) = MathF.SinCos(Maths.Radians(deg));
        return new(self.X * cos - self.Y * sin, self.X * sin + self.Y * cos);
    }
}

public static partial class SceneObjectExtensions
{
    /// <summary>
    /// Looks at direct children alone, active or not, and gives null when no name matches. FindDeep
    /// goes further down.
    /// </summary>
    public static SceneObject? FindChildren(this SceneObject self, string name) =>
        self.Children.FirstOrDefault(child => child.Name == name);

    /// <summary>Gives the object's component of the same class, or a new one, the authored values of another.</summary>
    public static void CopyComponent(this SceneObject self, Component source) =>
        (self.GetComponent(source.GetType()) is Component own ? own : self.AddComponent(source.GetType())).GetCopyOf(source);

    /// <summary>
    /// The run-time class of toCopy must be exactly T: GetCopyOf compares run-time classes and
    /// returns null for a subclass.
    /// </summary>
    public static T AddComponent<T>(this SceneObject self, T toCopy) where T : Component, new() =>
        self.AddComponent<T>().GetCopyOf(toCopy)!;

    /// <summary>Takes over the authored values of another component of the same class; nothing when it is of another one.</summary>
    public static T? GetCopyOf<T>(this T self, Component other) where T : Component
    {
        if (self.GetType() != other.GetType()) return null;
        foreach (var member in Authored.Members(self.GetType())) member.Set(self, member.Get(other));
        return self;
    }
}

public static partial class TransformExtensions
{
    public static void SetLocalZ(this Transform self, float z) => self.LocalPosition = self.LocalPosition with { Z = z };
    public static void SetLocalYZ(this Transform self, float y, float z) => self.LocalPosition = self.LocalPosition with { Y = y, Z = z };
    public static Transform[] GetChildren(this Transform self) => [.. self.SceneObject.Children.Select(child => child.Transform)];

    /// <summary>
    /// Climbs by recursion until an object has no parent; a root returns itself.
    /// </summary>
    public static Transform GetRoot(this Transform self) =>
        self.SceneObject.Parent is SceneObject parent ? parent.Transform.GetRoot() : self;

    public static T? FindInParents<T>(this Transform self) where T : class => self.SceneObject.GetComponentInParent<T>();
    public static string FullName(this Transform self) => self.SceneObject.FullName();

    /// <summary>
    /// The transform itself counts as a match too, since the search puts it before its descendants.
    /// </summary>
    public static Transform? FindDeep(this Transform self, string name, bool includeInactive = false) =>
        self.SceneObject.FindDeep(name, includeInactive) is SceneObject found ? found.Transform : null;

    /// <summary>The middle of the colliders below the child "Collider"; without any, its own place.</summary>
    public static Vector3 GetCenterGravity(this Transform self)
    {
        // A direct child named "Collider" must exist; the fallback covers only a child without
        // colliders. The result is the plain mean of their positions, whatever their sizes: x at 0
        // and 4 gives 2.
        var colliders = self.SceneObject.FindChildren("Collider")!.GetComponentsInChildren<Collider>(includeInactive: true);
        return colliders.Count == 0
            ? self.Position : colliders.Aggregate(Vector3.Zero, (sum, one) => sum + one.Transform.Position) / colliders.Count;
    }

    public static void RemoveChildren(this Transform self)
    {
        // GetChildrenOnly returns a new list, so detaching children doesn't disturb the loop.
        foreach (var child in self.SceneObject.GetChildrenOnly())
        {
            child.SetParent(null);
            child.Destroy();
        }
    }

    public static void CopyChildren(this Transform self, IEnumerable<Transform> children)
    {
        foreach (var child in children) child.SceneObject.Instantiate(self.SceneObject);
    }
}

public enum Aspect { AR_16_9 = 0, AR_4_3 = 1 }

public static partial class Util
{
    private static T? OrNothing<T>(SceneObject copy) where T : Component
    {
        // Destroys a copy that lacks the component, so that a null result leaves no stray object
        // in the scene.
        var found = copy.GetComponent<T>();
        if (!found.Exists()) copy.Destroy();
        return found;
    }

    /// <summary>
    /// The frame is nullable because Quaternion.Identity is no compile-time constant and can't be a
    /// default value.
    /// </summary>
    public static SceneObject Instantiate(SceneObject resource, Vector3 pos = default, Quaternion? frame = null) =>
        resource.Instantiate(pos, frame ?? Quaternion.Identity);

    /// <summary>The component of a copy; without one there is no copy.</summary>
    public static T? Instantiate<T>(SceneObject resource, Vector3 pos = default, Quaternion? frame = null) where T : Component =>
        OrNothing<T>(Instantiate(resource, pos, frame));

    /// <summary>
    /// Type.GetType alone searches just the calling assembly and the core library for a name
    /// without an assembly. The loaded assemblies come next, and the first match wins; null means
    /// none has it.
    /// </summary>
    public static Type? GetType(string typeName) =>
        Type.GetType(typeName) ?? AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(typeName))
            .FirstOrDefault(type => type is not null);

    public static byte[] StringToByte(string data) => Encoding.UTF8.GetBytes(data);
    public static string ByteToString(byte[] data) => Encoding.UTF8.GetString(data);
    public static string ByteToHex(byte[] data) => Convert.ToHexString(data);
    /// <summary>
    /// Throws FormatException for an odd number of digits or a character that is not hexadecimal.
    /// Both cases of letters are accepted, while ByteToHex writes capitals.
    /// </summary>
    public static byte[] HexToByte(string data) => Convert.FromHexString(data);
    public static string StringToHex(string data) => ByteToHex(StringToByte(data));
    public static string HexToString(string data) => ByteToString(HexToByte(data));

    /// <summary>Width over height.</summary>
    public static float AspectRatio(Aspect aspect)
    {
        // The shorter side over the longer: 3 / 4 = 0.75 and 9 / 16 = 0.5625. An unknown value
        // logs a warning and counts as 16:9.
        if (aspect == Aspect.AR_4_3) return 0.75f;
        if (aspect != Aspect.AR_16_9) Log.Warning("不明なアスペクト比設定です。");
        return 0.5625f;
    }
}
