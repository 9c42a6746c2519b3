/*
 * Builds messages in shorthands that end in Write, which reports to World.Running, else posts the
 * report to World.Origin, else prints to the terminal.
 */
namespace ONYR.Engine;

public enum LogLevel { Info, Warning, Error }

public sealed record LogMessage(LogLevel Level, string Text, Exception? Exception = null, string? Stack = null, object? Context = null);

/// <summary>The log of the running world. Messages of other threads are raised on the game's thread.</summary>
public static class Log
{
    public static void Info(string text) => Write(new(LogLevel.Info, text));
    public static void Warning(string text) => Write(new(LogLevel.Warning, text));
    public static void Error(string text) => Write(new(LogLevel.Error, text));

    /// <summary>
    /// The stack stays null for an exception that was never thrown.
    /// </summary>
    public static void Exception(Exception exception, string? where = null) =>
        Write(new(LogLevel.Error, where is null ? exception.Message : $"{where}: {exception.Message}", exception, exception.StackTrace));

    public static void Write(LogMessage message)
    {
        // Without either world only level and text are printed, so an exception's stack doesn't
        // show there.
        if (World.Running is { } world) world.Report(message);
        else if (World.Origin is { } origin) origin.Post(() => origin.Report(message));
        else Terminal.Errors.WriteLine($"[{message.Level}] {message.Text}");
    }
}
