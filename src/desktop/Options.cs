/*
 * Turns the command line into one Options object in a single pass from left to right. An option
 * with a value moves the index past it, and a repeated option overwrites the earlier one. Read
 * answers null for anything it can't accept, and fills in the mistake only when an invitation
 * could not be read.
 */
using System;
using ONYR.Config;
using ONYR.Server;

namespace ONYR.Desktop;

/// <summary>What the command line asks for.</summary>
internal sealed class Options
{
    public const string Usage = """
        usage: play [options] [LINK]
          LINK          an invitation's plovakonyrapp:// link: the home then asks to join that room, also when the game runs already
          --data DIR    keep saved data in DIR, so that several players can play on one machine
          --host [PORT] let others play on this game's server (port 5400), and print the line with which they join
          --join LINE   play on somebody else's server: https://ADDRESS:PORT#DIGITS
          --dev [SCENE] start the developers' program; it must come first, and "--dev --help" says more
          --headless    run without a window and without sound
          --control     take commands from the standard input, as the tests do; time then passes only while one runs,
                        and begins on the morning of 7 December 2026, for an older or newer save too
          --control live  the same in real time
        """;

    public string? Data { get; private set; }
    public int? HostPort { get; private set; }
    public Invitation? Join { get; private set; }
    public string? Link { get; private set; }
    public bool IsHeadless { get; private set; }
    /// <summary>
    /// True for both forms of --control; IsStepped tells them apart.
    /// </summary>
    public bool IsControlled { get; private set; }

    /// <summary>Time passes only while a command runs.</summary>
    public bool IsStepped { get; private set; }

    /// <summary>None when there is something that it doesn't know, or a server both to open and to join.</summary>
    /// <param name="mistake">Says more than the usage does, if there is more to say.</param>
    public static Options? Read(string[] arguments, out string? mistake)
    {
        mistake = null;
        var options = new Options();
        for (var i = 0; i < arguments.Length; i++)
        {
            switch (arguments[i])
            {
                // A missing or empty DIR fails the condition and ends in the default case, so the
                // whole command line is refused.
                case "--data" when i + 1 < arguments.Length && arguments[i + 1].Length > 0: options.Data = arguments[++i]; break;
                // The port is optional. "--host 7000" takes both words; in "--host --headless" the
                // second isn't a number, so the next case takes the usual port and the loop reads
                // --headless by itself. "--host 70000" is refused, as 70000 exceeds a ushort and
                // is then read as an unknown word.
                case "--host" when i + 1 < arguments.Length && ushort.TryParse(arguments[i + 1], out var port):
                    (options.HostPort, i) = (port, i + 1);
                    break;
                case "--host": options.HostPort = OpenDoor.UsualPort; break;
                case "--join" when i + 1 < arguments.Length:
                    options.Join = Invitation.Read(arguments[++i], out var problem);
                    if (options.Join is not null) break;
                    mistake = problem;
                    return null;
                case "--headless": options.IsHeadless = true; break;
                case "--control":
                    options.IsControlled = true;
                    // Stepped unless the very next word is "live", which is then skipped. Any
                    // other word is left for the next turn of the loop.
                    options.IsStepped = i + 1 == arguments.Length || arguments[i + 1] != "live";
                    if (!options.IsStepped) i++;
                    break;
                case var link when link.StartsWith(OnyrSetting.URL_SCHEME + ":"): options.Link = link; break;
                default: return null;
            }
        }
        // Checked after the loop, so that the order of --host and --join doesn't matter.
        return options is { HostPort: not null, Join: not null } ? null : options;
    }
}
