using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;

namespace ONYR.Tour;

/// <summary>A screen that exists only in memory, where the system has such a thing; else the real one is used.</summary>
internal sealed class VirtualScreen : IDisposable
{
    private readonly Process? server;

    public VirtualScreen()
    {
        if (!OperatingSystem.IsLinux()) return;
        // Wide enough for the level editor, and high enough for a game of 1080 x 1920.
        // The server picks a free number and writes it to its output.
        server = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1640x1940x24", "-nolisten", "tcp"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        var number = server.StandardOutput.ReadLine()
            ?? throw new IOException("The virtual screen did not start: " + server.StandardError.ReadToEnd());
        Surroundings["DISPLAY"] = ":" + number;
        Surroundings["SDL_VIDEO_DRIVER"] = "x11";
        Surroundings["SDL_AUDIO_DRIVER"] = "dummy";
    }

    /// <summary>Environment variables with which a program appears on it.</summary>
    public Dictionary<string, string> Surroundings { get; } = [];

    public void Dispose()
    {
        server?.Kill();
        server?.Dispose();
    }
}
