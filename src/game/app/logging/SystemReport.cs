using System.Runtime.InteropServices;

namespace ONYR.Libraries.Logging;

/// <summary>What support wants to know about the game and the machine that it runs on.</summary>
internal static class SystemReport
{
    private static readonly (long Size, string Name)[] units =
        [(1L << 60, "EB"), (1L << 50, "PB"), (1L << 40, "TB"), (1L << 30, "GB"), (1L << 20, "MB"), (1L << 10, "KB")];

    public static IEnumerable<string> Lines()
    {
        var graphics = Machine.Current.Graphics;
        return
        [
            "---- Application ----",
            "[App ver]" + DeviceInfo.BundleVersion,
            "---- SystemInfo ----",
            " << System >> ",
            "[Operating System] " + RuntimeInformation.OSDescription,
            // The machine's own name may be its owner's.
            "[Device Name] " + DeviceInfo.DeviceModel,
            "[Device Type] Desktop",
            "[Device Model] " + DeviceInfo.DeviceModel,
            "[CPU Type] " + RuntimeInformation.ProcessArchitecture,
            "[CPU Count] " + Environment.ProcessorCount,
            "[System Memory] " + GetBytesReadable(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes),
            " << Onyr >> ",
            "[Version] " + typeof(World).Assembly.GetName().Version,
            "[Debug] " + Debug.IsEnabled,
            "[Platform] " + RuntimeInformation.RuntimeIdentifier,
            " << Display >> ",
            $"[Resolution] {graphics.Width}x{graphics.Height}",
            "[DPI] " + graphics.Dpi,
            "[Fullscreen] " + graphics.IsFullscreen,
            "[Orientation] " + GameScreen.Orientation,
            " << Runtime >> ",
            "[Quality Level] Default (0)",
            // Reports have the same sections on all devices.
            " << IOS >> ",
            " << Graphics >> ",
            "[Device Name] " + graphics.Name,
            "[Device Vendor] " + graphics.Vendor,
            "[Device Version] " + graphics.Version,
            "[Max Tex Size] " + graphics.MaxTextureSize,
            // OpenGL 3.3, with which the game draws, has and lacks these on every card.
            "[NPOT Support] True",
            $"[Render Textures] Yes({graphics.MaxTargets})",
            "[3D Textures] True",
            "[Compute Shaders] False",
            "[Image Effects] True",
            "[Cubemaps] True",
            "[Shadows] True",
            "[Stencil] 1",
            "[Sparse Textures] False",
            "--------",
        ];
    }

    /// <summary>In the largest unit that gives at least 1, with at most three decimals.</summary>
    public static string GetBytesReadable(long bytes)
    {
        foreach (var (size, name) in units)
            if (bytes >= size) return $"{bytes / (size >> 10) / 1024.0:0.###} {name}";
        return $"{bytes} B";
    }
}
