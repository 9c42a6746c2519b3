namespace ONYR.Common;

public partial class CommonManager
{
    public Task ReplaceDynamicFontAsync() => FontReplacer!.ReplaceDynamicFontAsync();
}

public partial class SystemInitializer
{
    /// <summary>Puts the player back to the beginning on the server, where that lets developers do so.</summary>
    public static Task ResetPostUserIdClient() => UserResetProcessor.Instance.StartProcess(UserContext.UserId, isOnlyOnce: true);

    /// <summary>Tells the log how many megabytes are free.</summary>
    public static void DisplayEmptySize()
    {
        var line = new string('■', 38);
        Debug.Log(line);
        Debug.Log("DeviceInfo.AvailableStorageSize=" + DeviceInfo.AvailableStorageSize);
        Debug.Log(line);
    }
}

public partial class OnyrProcessorBase
{
    public IEnumerator WaitSucceeded()
    {
        while (!isSuccess) yield return null;
    }
}
