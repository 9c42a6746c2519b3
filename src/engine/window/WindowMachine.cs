using SDL;

namespace ONYR.Engine;

/// <summary>The machine as a window's player has it.</summary>
internal sealed class WindowMachine(Func<GraphicsFacts> look) : Machine
{
    public override GraphicsFacts Graphics => look();

    public override bool StaysAwake
    {
        get => !SDL3.SDL_ScreenSaverEnabled();
        set => _ = value ? SDL3.SDL_DisableScreenSaver() : SDL3.SDL_EnableScreenSaver();
    }

    protected override void Show(Uri address) => SDL3.SDL_OpenURL(address.AbsoluteUri);
}
