using SDL;

namespace ONYR.Engine;

/// <summary>Finds the size in which a window opens, or takes another shape.</summary>
public static unsafe class WindowFit
{
    private const int TitleBar = 40;

    /// <summary>
    /// Of the same shape, but no larger than what the desktop has room for, with a title bar above it. Where windows are counted in pixels,
    /// one whose size nobody has chosen follows the desktop's scale, which is 1 everywhere else.
    /// </summary>
    public static (int Width, int Height) ToDesktop(int width, int height, bool isChosenSize)
    {
        var display = SDL3.SDL_GetPrimaryDisplay();
        var desktop = Math.Max(1, SDL3.SDL_GetDisplayContentScale(display));
        var scale = isChosenSize ? 1 : desktop;
        SDL_Rect room;
        if (SDL3.SDL_GetDisplayUsableBounds(display, &room))
            scale = Math.Min(scale, Math.Min(room.w / (float)width, (room.h - TitleBar * desktop) / height));
        return ((int)(width * scale), (int)(height * scale));
    }
}
