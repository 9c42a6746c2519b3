using System.ComponentModel;
using System.Diagnostics;
using SDL;

namespace ONYR.Engine;

/// <summary>The machine as a window's player has it.</summary>
internal sealed class WindowMachine : Machine
{
    private readonly Func<GraphicsFacts> look;
    private readonly Action callForAttention;

    /// <summary>The game runs already, and what it has asked of the machine before holds on.</summary>
    public WindowMachine(Machine before, Func<GraphicsFacts> look, Action callForAttention)
    {
        (this.look, this.callForAttention) = (look, callForAttention);
        (StaysAwake, OpenFailed) = (before.StaysAwake, before.OpenFailed);
        (PretendedSpace, PretendsNoBrowser) = (before.PretendedSpace, before.PretendsNoBrowser);
    }

    /// <summary>A script that takes the texts as arguments, and so can't mistake them for commands.</summary>
    private static readonly string[] macScript =
        ["-e", "on run argv", "-e", "display notification (item 2 of argv) with title (item 1 of argv)", "-e", "end run"];

    public override GraphicsFacts Graphics => look();

    public override bool StaysAwake
    {
        get => !SDL3.SDL_ScreenSaverEnabled();
        set => _ = value ? SDL3.SDL_DisableScreenSaver() : SDL3.SDL_EnableScreenSaver();
    }

    protected override bool Show(Uri address)
    {
        if (!OperatingSystem.IsLinux()) return SDL3.SDL_OpenURL(address.AbsoluteUri);
        // The library runs this command too, but doesn't notice when it is missing.
        try { Process.Start("xdg-open", [address.AbsoluteUri]).Dispose(); }
        catch (Win32Exception) { return false; }
        return true;
    }

    /// <summary>Where the system has no command for notices, the window asks for attention instead.</summary>
    protected override void Show(string title, string text)
    {
        try
        {
            if (OperatingSystem.IsLinux()) Process.Start("notify-send", ["--", title, text]).Dispose();
            else if (OperatingSystem.IsMacOS()) Process.Start("osascript", [.. macScript, title, text]).Dispose();
            else callForAttention();
        }
        catch (Win32Exception) { callForAttention(); }
    }
}
