namespace ONYR.Common;

/// <summary>
/// Holds the start back until the player has been asked for what the game needs from the device. A refusal doesn't stop it.
/// </summary>
public static partial class AndroidPermissionPlugIn
{
    private const DevicePermissionKind Needed = DevicePermissionKind.WRITE_EXTERNAL_STORAGE;

    /// <summary>The head of the first scene comes first, then the way into the game.</summary>
    private sealed class CallBacks { public readonly Action?[] Slots = new Action?[2]; }

    [PerWorld] private static partial IDevicePermission? Permission { get; set; }
    [PerWorld] private static partial SceneObject? EntryScreen { get; set; }

    private static Action?[] Slots => World.State<CallBacks>().Slots;

    public static void InitialPlugIn(SceneObject screen)
    {
        Debug.Log("InitialPlugIn");
        Permission = PermissionControllerFactory.CreatePermissionPolicy();
        Permission.Init();
        EntryScreen = screen;
    }

    public static void CallBackResistered(Action callBack, int index)
    {
        Debug.Log("CallBackResistered=" + index);
        Slots[index] = callBack;
    }

    /// <summary>Ends when both have registered.</summary>
    public static IEnumerator SetCallBackAsync()
    {
        Debug.Log("SetCallBackAsync");
        for (var isComplete = false; !isComplete;)
        {
            isComplete = Array.TrueForAll(Slots, slot => slot is not null);
            yield return null;
        }
    }

    public static bool CheckDisplayAndroidPermission()
    {
        Debug.Log("IsDisplayAndroidPermission");
        return Permission!.ShouldShowPermissionWindow(Needed);
    }

    public static void CallSceneInitialize()
    {
        Debug.Log("CallSceneInitialize");
        foreach (var callBack in Slots) callBack?.Invoke();
    }

    public static void SetEntryScreenInactive() => EntryScreen!.SetActive(false);

    public static IEnumerator CallAndroidPermissionSetDialog()
    {
        yield return null;
        Debug.Log("CallAndroidPermissionSetDialog");
        Permission!.RequestPermission(Needed, GoOn, GoOn);
    }

    private static void GoOn()
    {
        SetEntryScreenInactive();
        CallSceneInitialize();
    }
}
