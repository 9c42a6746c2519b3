namespace ONYR.Libraries.Misc;

/// <summary>Calls actions once a frame, for code that is no component. Its object is made when it is first needed.</summary>
public sealed class OnyrTimer : Component
{
    public const string NAME = "OnyrTimer";

    private sealed class Shared { public OnyrTimer? Timer; }

    private Action? updateCallBack;

    public static OnyrTimer Instance
    {
        get
        {
            var shared = World.State<Shared>();
            return shared.Timer.Exists() ? shared.Timer : shared.Timer = new SceneObject(NAME).AddComponent<OnyrTimer>();
        }
    }

    /// <summary>Puts the timer below an object, with which it lives from then on. Only the first one counts.</summary>
    public static void Init(SceneObject? parent)
    {
        if (!parent.Exists() || Instance.SceneObject is not { Parent: null } root) return;
        root.SetParent(parent, keepWorld: false);
        root.Transform.LocalPosition = Vector3.Zero;
        root.Transform.LocalRotation = Quaternion.Identity;
        root.Transform.LocalScale = Vector3.Zero;
    }

    public static void Init(Transform? parent) => Init(parent?.SceneObject);
    public static void Init(Component? parent) => Init(parent.Exists() ? parent.SceneObject : null);
    public static void AddUpdateCallBack(Action action) => Instance.updateCallBack += action;
    public static void RemoveUpdateCallBack(Action action) => Instance.updateCallBack -= action;
    public static void RemoveAllCallBack() => Instance.updateCallBack = null;

    public static void DebugOutUpdateList()
    {
        if (Instance.updateCallBack is not { } actions) return;
        Debug.Log("OnyrTimer UpdateCallBackList:");
        foreach (var action in actions.GetInvocationList()) Debug.Log(action.Method.Name);
    }

    protected override void Frame() => updateCallBack?.Invoke();
}
