namespace Engine.Extensions;

public static class Clipboard
{
    public static void SetText(string text) => Input.Clipboard = text;

    /// <summary>Phones lend an object for copying, which is given back here. A computer's clipboard needs none.</summary>
    public static void Release() { }
}

public static class Mailer
{
    /// <summary>Opens the player's mail program with a new mail.</summary>
    public static void Open(string address, string subject, string body) =>
        Machine.Current.Open($"mailto:{address}?subject={Uri.EscapeDataString(subject)}&body={Uri.EscapeDataString(body)}");
}
