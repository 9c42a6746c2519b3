using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace ONYR.Engine;

/// <summary>
/// Goes on with the game while the player holds the window by its title bar or an edge. Windows and macOS then keep the thread until the
/// mouse button is released, and only tell again and again that the window wants to be drawn.
/// </summary>
internal sealed unsafe class FramesWhileHeld : IDisposable
{
    private readonly Action step;
    private readonly GCHandle own;

    public FramesWhileHeld(Action step)
    {
        this.step = step;
        own = GCHandle.Alloc(this);
        SDL3.SDL_AddEventWatch(&Hear, GCHandle.ToIntPtr(own));
    }

    public void Dispose()
    {
        SDL3.SDL_RemoveEventWatch(&Hear, GCHandle.ToIntPtr(own));
        own.Free();
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Hear(nint own, SDL_Event* happened)
    {
        // 1 stands for a window that is held. No exception may leave this, since the system has called it.
        if (happened->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && happened->window.data1 == 1)
            World.Guard(((FramesWhileHeld)GCHandle.FromIntPtr(own).Target!).step);
        return true;
    }
}
