namespace Engine.Extensions;

/// <summary>Places and parents of transforms.</summary>
public static partial class TransformExtensions
{
    /// <summary>Puts it at the parent's origin in full size. Its rotation stays.</summary>
    public static void ResetFrame(this Transform self, SceneObject? parent)
    {
        self.SceneObject.SetParent(parent);
        self.LocalPosition = Vector3.Zero;
        self.LocalScale = Vector3.One;
    }

    public static void Reset(this Transform self)
    {
        self.LocalPosition = Vector3.Zero;
        self.LocalRotation = Quaternion.Identity;
        self.LocalScale = Vector3.One;
    }

    public static void SetParent(this Transform self, SceneObject? parent, Vector3 position, Quaternion rotation, Vector3 localScale)
    {
        self.SceneObject.SetParent(parent);
        self.Position = position;
        self.Rotation = rotation;
        self.LocalScale = localScale;
    }

    public static void SetLocalX(this Transform self, float x) => self.LocalPosition = self.LocalPosition with { X = x };
    public static void SetLocalY(this Transform self, float y) => self.LocalPosition = self.LocalPosition with { Y = y };
    public static void SetLocalXY(this Transform self, float x, float y) => self.LocalPosition = self.LocalPosition with { X = x, Y = y };

    public static void SetLayer(this Transform self, int layer, bool isRecursion = true) => self.SceneObject.SetLayer(layer, isRecursion);

    /// <summary>The sum of the local positions from here to the root, without regard to scale and rotation.</summary>
    public static Vector3 GetLocalPositionRecursively(this Transform self) =>
        self.SceneObject.Parent is SceneObject parent
            ? self.LocalPosition + parent.Transform.GetLocalPositionRecursively() : self.LocalPosition;

    /// <summary>The screen's width over its height, whichever transform is asked.</summary>
    public static float GetAspect(this Transform _) => (float)GameScreen.Width / GameScreen.Height;

    /// <summary>Moves the objects that carry the component: all from here down, or the direct children.</summary>
    public static void TransferChildren<T>(this Transform self, SceneObject parent, bool recursive = true, bool includeInactive = false)
        where T : Component
    {
        foreach (var component in recursive
            ? self.SceneObject.GetComponentsInChildren<T>(includeInactive)
            : [.. self.SceneObject.Children.Select(child => child.GetComponent<T>()).OfType<T>()]) component.SceneObject.SetParent(parent);
    }

    public static void DestroyChildrenImmediate<T>(this Transform self, bool includeInactive = false) where T : Component
    {
        foreach (var component in self.SceneObject.GetComponentsInChildren<T>(includeInactive)) component.SceneObject.DestroyNow();
    }
}
