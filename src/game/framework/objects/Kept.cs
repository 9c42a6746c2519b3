using System.IO;
using System.Text;

namespace Engine.Extensions;

public static partial class MeshRendererExtensions
{
    public static void ResetMeshRendererShader(this MeshRenderer self) => self.SceneObject.ResetMeshRendererShaders();
    public static void Release(this MeshRenderer self) => self.SceneObject.ReleaseMeshRenderer();
}

public static partial class ParticleSystemExtensions
{
    public static void Release(this ParticleSystem self) => self.SceneObject.ReleaseParticle();
}

public static partial class Vector2Extension
{
    /// <summary>Turns it counter-clockwise.</summary>
    public static Vector2 Rotate(this Vector2 self, float deg)
    {
        var (sin, cos) = MathF.SinCos(Maths.Radians(deg));
        return new(self.X * cos - self.Y * sin, self.X * sin + self.Y * cos);
    }
}

public static partial class SceneObjectExtensions
{
    public static SceneObject? FindChildren(this SceneObject self, string name) =>
        self.Children.FirstOrDefault(child => child.Name == name);

    /// <summary>Gives the object's component of the same class, or a new one, the authored values of another.</summary>
    public static void CopyComponent(this SceneObject self, Component source) =>
        (self.GetComponent(source.GetType()) is Component own ? own : self.AddComponent(source.GetType())).GetCopyOf(source);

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

public static partial class Texture2DExtension
{
    public static bool IsEqualColor(this Texture self, int x, int y, Colour color, float threshold = DEFAULT_THRESHOLD) =>
        IsEqual(Get(self, x, y), color, threshold);

    public static void FlipY(this Texture self)
    {
        var rows = self.Data.Pixels.Chunk(self.Width * 4).Reverse().SelectMany(row => row).ToArray();
        rows.CopyTo(self.Data.Pixels, 0);
        self.Data.Changed();
    }

    /// <summary>Black where the brightness changes sharply, else white.</summary>
    public static Texture GetEdgeTexture(this Texture src, Texture? dist = null) =>
        Paint(dist.Exists() ? dist : New(src.Width, src.Height), (x, y) =>
        x == src.Width - 1 || y == src.Height - 1 ? Colour.Clear
        : Response(src, x, y, X_EGDE_FILTER) > 1 || Response(src, x, y, Y_EGDE_FILTER) > 1 ? Colour.Black : Colour.White);

    private static float Response(Texture src, int x, int y, int[] filter)
    {
        var sum = 0f;
        for (var i = 0; i < filter.Length; i++)
        {
            var near = Get(src, Math.Clamp(x + i % FILTER_SIZE - 1, 0, src.Width - 1),
                Math.Clamp(y + i / FILTER_SIZE - 1, 0, src.Height - 1));
            sum += filter[i] * (0.299f * near.R + 0.587f * near.G + 0.114f * near.B);
        }
        return sum * sum;
    }

    public static void BitBlt(this Texture dist, Texture src, int distX, int distY, int srcX, int srcY, int w, int h)
    {
        for (var y = 0; y < h; y++)
            for (var x = 0; x < w; x++) Set(dist, distX + x, distY + y, Get(src, srcX + x, srcY + y));
        dist.Data.Changed();
    }

    public static Texture GetTrimTexture(this Texture src, int x, int y, int w, int h, Texture? dist = null)
    {
        if (!dist.Exists()) dist = New(w, h);
        dist.BitBlt(src, 0, 0, x, y, w, h);
        return dist;
    }

    public static Texture GetTrimTexture(this Texture src, Rect rect) =>
        src.GetTrimTexture((int)rect.X, (int)rect.Y, (int)rect.Width, (int)rect.Height);

    public static Texture GetTrimTexture(this Texture src, Colour frameColor) => src.GetTrimTexture(src.GetTrimRect(frameColor));
    public static Rect GetRect(this Texture self) => new(0, 0, self.Width, self.Height);

    /// <summary>The rectangle around all pixels of the frame's colour.</summary>
    public static Rect GetTrimRect(this Texture self, Colour frameColor)
    {
        var framed = (from y in Enumerable.Range(0, self.Height)
                      from x in Enumerable.Range(0, self.Width)
                      where self.IsEqualColor(x, y,
            frameColor)
                      select (x, y)).ToList();
        if (framed.Count > 0)
        {
            var (left, right, bottom, top) = (framed.Min(p => p.x), framed.Max(p => p.x), framed.Min(p => p.y), framed.Max(p => p.y));
            if (right > left && top > bottom) return new(left, bottom, right - left + 1, top - bottom + 1);
        }
        Log.Warning("Trim時に枠の認識に失敗しました,最大領域を返却します.");
        return self.GetRect();
    }

    public static Texture GetCutoutTexture(this Texture self, Colour cutColor, Colour backColor, Colour dispColor) =>
        Paint(New(self.Width, self.Height), (x, y) => self.IsEqualColor(x, y, cutColor) ? dispColor : backColor);

    /// <summary>The other texture's pixel wherever it is opaque enough, without blending.</summary>
    public static Texture Mix(this Texture self, Texture mix, float alphaThreshold = DEFAULT_THRESHOLD) =>
        Paint(New(self.Width, self.Height), (x, y) => Get(mix, x, y) is var over && over.A > alphaThreshold ? over : Get(self, x, y));

    public static void SavePng(this Texture self, string path) => SafeFile.Write(path, self.Data.Encode());
    public static void SavePngDataPath(this Texture self, string path) => self.SavePng(Path.Combine(Folders.Current.Data, path));
    private static Texture New(int width, int height) => new(new TextureData(width, height));

    private static Texture Paint(Texture texture, Func<int, int, Colour> colourAt)
    {
        for (var y = 0; y < texture.Height; y++)
            for (var x = 0; x < texture.Width; x++) Set(texture, x, y, colourAt(x, y));
        texture.Data.Changed();
        return texture;
    }
}

public static partial class TransformExtensions
{
    public static void SetLocalZ(this Transform self, float z) => self.LocalPosition = self.LocalPosition with { Z = z };
    public static void SetLocalYZ(this Transform self, float y, float z) => self.LocalPosition = self.LocalPosition with { Y = y, Z = z };
    public static Transform[] GetChildren(this Transform self) => [.. self.SceneObject.Children.Select(child => child.Transform)];

    public static Transform GetRoot(this Transform self) =>
        self.SceneObject.Parent is SceneObject parent ? parent.Transform.GetRoot() : self;

    public static T? FindInParents<T>(this Transform self) where T : class => self.SceneObject.GetComponentInParent<T>();
    public static string FullName(this Transform self) => self.SceneObject.FullName();

    public static Transform? FindDeep(this Transform self, string name, bool includeInactive = false) =>
        self.SceneObject.FindDeep(name, includeInactive) is SceneObject found ? found.Transform : null;

    /// <summary>The middle of the colliders below the child "Collider"; without any, its own place.</summary>
    public static Vector3 GetCenterGravity(this Transform self)
    {
        var colliders = self.SceneObject.FindChildren("Collider")!.GetComponentsInChildren<Collider>(includeInactive: true);
        return colliders.Count == 0
            ? self.Position : colliders.Aggregate(Vector3.Zero, (sum, one) => sum + one.Transform.Position) / colliders.Count;
    }

    public static void RemoveChildren(this Transform self)
    {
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

public static partial class Util
{
    public static Type? GetType(string typeName) =>
        Type.GetType(typeName) ?? AppDomain.CurrentDomain.GetAssemblies().Select(assembly => assembly.GetType(typeName))
            .FirstOrDefault(type => type is not null);

    public static byte[] StringToByte(string data) => Encoding.UTF8.GetBytes(data);
    public static string ByteToString(byte[] data) => Encoding.UTF8.GetString(data);
    public static string ByteToHex(byte[] data) => Convert.ToHexString(data);
    public static byte[] HexToByte(string data) => Convert.FromHexString(data);
    public static string StringToHex(string data) => ByteToHex(StringToByte(data));
    public static string HexToString(string data) => ByteToString(HexToByte(data));

    /// <summary>Width over height.</summary>
    public static float AspectRatio(Aspect aspect)
    {
        if (aspect == Aspect.AR_4_3) return 0.75f;
        if (aspect != Aspect.AR_16_9) Log.Warning("不明なアスペクト比設定です。");
        return 0.5625f;
    }
}
