using System;

namespace ONYR.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed class Options
{
    public const string Usage = """
        usage: play [options]
          --data DIR    keep saved data in DIR, so that several players can play on one machine
          --headless    run without a window and without sound
          --control     take commands from the standard input, as the tests do
        """;

    public string? Data { get; private set; }
    public bool IsHeadless { get; private set; }
    public bool IsControlled { get; private set; }

    /// <summary>None when there is something that it doesn't know.</summary>
    public static Options? Read(string[] arguments)
    {
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                case "--data" when i + 1 < arguments.Length: options.Data = arguments[++i]; break;
                case "--headless": options.IsHeadless = true; break;
                case "--control": options.IsControlled = true; break;
                default: return null;
            }
        }
        return options;
    }
}
