using System.IO;
using System.Threading;

namespace ONYR.Engine;

/// <summary>What the game may ask of the machine it runs on. Without a window it only remembers what was asked.</summary>
public class Machine
{
    private static readonly string[] openable = [Uri.UriSchemeHttp, Uri.UriSchemeHttps, Uri.UriSchemeMailto];

    public static Machine Current => World.State<Machine>();

    /// <summary>Whether the screen stays on while nobody touches anything. If not, the system's own setting holds.</summary>
    public virtual bool StaysAwake { get; set; }

    public virtual GraphicsFacts Graphics { get; } = new();

    /// <summary>The window is not there yet: nothing is known of the screen.</summary>
    public bool IsOpening { get; internal set; }

    /// <summary>Somebody has something to show as soon as there is a window.</summary>
    internal bool IsWindowAwaited => Volatile.Read(ref isWindowAwaited);

    private bool isWindowAwaited;

    /// <summary>
    /// Waits until the window is open; yield it before showing the first picture. The window brings a machine of its own,
    /// so each frame asks the current one.
    /// </summary>
    public IEnumerator WaitForWindow()
    {
        for (; Current.IsOpening; Volatile.Write(ref isWindowAwaited, true)) yield return null;
    }

    /// <summary>Overrides the free disk space, so that tests can simulate a full disk.</summary>
    public long? PretendedSpace { get; set; }

    /// <summary>Free bytes on the disk that has a folder.</summary>
    public long FreeSpaceAt(string folder) => PretendedSpace ?? new DriveInfo(folder).AvailableFreeSpace;

    /// <summary>The last address that was opened.</summary>
    public string? Opened { get; private set; }

    /// <summary>Hears the address of a page that the system couldn't show, as where it has no browser.</summary>
    public Action<string>? OpenFailed { get; set; }

    /// <summary>Lets tests do without a browser.</summary>
    public bool PretendsNoBrowser { get; set; }

    /// <summary>
    /// Opens a page in the system's browser, or a mail. Nothing else opens: addresses may come from a server or from other players,
    /// and the system would start programs for some.
    /// </summary>
    public void Open(string address)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && openable.Contains(uri.Scheme))
        {
            if (uri.Scheme == Uri.UriSchemeMailto) uri = WithoutExtras(uri);
            Opened = uri.OriginalString;
            if (PretendsNoBrowser || !Show(uri)) OpenFailed?.Invoke(address);
        }
        else Log.Warning("An address that is neither a page nor a mail was not opened.");
    }

    /// <summary>Some mail programs would attach a file that the address names.</summary>
    private static Uri WithoutExtras(Uri mail) => new(mail.GetLeftPart(UriPartial.Path) + "?" + string.Join('&', mail.Query.TrimStart('?')
        .Split('&').Where(part => part.Split('=')[0].ToLowerInvariant() is "subject" or "body")));

    /// <summary>The notice that the system was last asked to show.</summary>
    public (string Title, string Text)? Notified { get; private set; }

    /// <summary>Has the system show a notice, also while another program has the player's attention.</summary>
    public void Notify(string title, string text)
    {
        Notified = (title, text);
        Show(title, text);
    }

    protected virtual bool Show(Uri address) => true;
    protected virtual void Show(string title, string text) { }
}
