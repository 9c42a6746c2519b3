using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace ONYR.Engine;

/// <summary>
/// Asks for drawing contexts that tell when the card has lost everything, so that a new one can take their place. Many drivers end
/// a program that has others.
/// </summary>
internal static unsafe class LastingContext
{
    // EGL's own numbers.
    private const int Extensions = 0x3055, ResetStrategy = 0x31BD, LoseContext = 0x31BF, End = 0x3038;

    /// <summary>Call it when the display is open. The library passes the attribute on to X11 and Windows, but not to Wayland.</summary>
    public static void Prefer()
    {
        SDL3.SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_RESET_NOTIFICATION,
            (int)SDL_GLContextResetNotification.SDL_GL_CONTEXT_RESET_LOSE_CONTEXT);
        SDL3.SDL_EGL_SetAttributeCallbacks(null, null, &Describe, 0);
    }

    /// <summary>A list that the library frees.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static int* Describe(IntPtr self, IntPtr display, IntPtr config)
    {
        var attributes = (int*)SDL3.SDL_malloc(3 * sizeof(int));
        var look = (delegate* unmanaged[Cdecl]<IntPtr, int, IntPtr>)SDL3.SDL_EGL_GetProcAddress("eglQueryString"u8);
        var isKnown = Marshal.PtrToStringUTF8(look(display, Extensions))?.Contains("EGL_EXT_create_context_robustness") == true;
        (attributes[0], attributes[1], attributes[2]) = isKnown ? (ResetStrategy, LoseContext, End) : (End, End, End);
        return attributes;
    }
}
