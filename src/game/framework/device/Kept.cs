namespace Engine.Extensions;

public static partial class Clipboard
{
    /// <summary>Phones lend an object for copying, which is given back here. A computer's clipboard needs none.</summary>
    public static void Release() { }
}

public static class Mailer
{
    /// <summary>Opens the player's mail program with a new mail.</summary>
    public static void Open(string address, string subject, string body) =>
        Machine.Current.Open($"mailto:{address}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");
}

public static partial class DeviceInformation
{
    public static string OSVersion => Device.GetOSVersion();

    /// <summary>The next question looks at the device anew.</summary>
    public static void Destroy() => Held = null;
}
