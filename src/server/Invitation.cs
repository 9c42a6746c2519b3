using System.IO;
using System.Net;
using System.Net.Http;
using System.Security.Authentication;

namespace ONYR.Server;

/// <summary>
/// Somebody else's server, as its host's line names it: https://ADDRESS:PORT#DIGITS. They are its fingerprint and its key.
/// </summary>
public sealed record Invitation(Uri Address, string Fingerprint, string Key)
{
    public const int KeyLength = 32;

    private const int FingerprintLength = 64, AllDigits = FingerprintLength + KeyLength;

    /// <summary>A lost first word is repeated after 1, 3 and 7 s, and the greeting goes three times there and back.</summary>
    private const int MostSeconds = 15;

    /// <summary>An account belongs to one server, so each has a folder of its own for the player's files.</summary>
    public string FolderName => Fingerprint.Length > 0 ? Fingerprint : $"{Address.IdnHost.Replace(':', '-')}_{Address.Port}";

    /// <summary>
    /// Also takes a line that was copied with its command, or without its beginning. Without digits the system's trust holds.
    /// </summary>
    /// <param name="problem">What is wrong with the line, when there is no invitation.</param>
    public static Invitation? Read(string text, out string problem)
    {
        problem = "This is no line of a host. It looks like this: https://ADDRESS:PORT#DIGITS";
        // Messengers make typographic quotes of the shell's, and those arrive here.
        var line = text.Split(' ', StringSplitOptions.RemoveEmptyEntries).LastOrDefault("").Trim('"', '“', '”', '„');
        if (!line.Contains("://")) line = "https://" + line;
        if (!Uri.TryCreate(line, UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps) return null;
        var digits = address.Fragment.TrimStart('#').ToLowerInvariant();
        address = new(address.GetLeftPart(UriPartial.Path));
        if (digits is "") return new(address, "", "");
        if (digits.Length == AllDigits && digits.All(char.IsAsciiHexDigit))
            return new(address, digits[..FingerprintLength], digits[FingerprintLength..]);
        problem = digits.Length == FingerprintLength
            ? """
                This line is an old one, without the key to the host's door. Ask the host for the line that the game prints there now.
                If it prints this one, it is too old itself: all who play together need the same version.
                """
            : $"The host's line was not copied whole: {AllDigits} digits stand behind its #, and here are {digits.Length}.";
        return null;
    }

    /// <summary>
    /// The running game then makes its calls there, and meets others in its rooms. Content still comes from the game's own server, which
    /// runs already: who plays the same version has the same.
    /// </summary>
    public void Accept()
    {
        var host = Address.GetLeftPart(UriPartial.Authority);
        foreach (var setting in OnyrSetting.ContentSettings) Setting.Set(setting, OnyrSetting.PRODUCT_GAME_SERVER_URL + "/static/");
        Setting.Set(OnyrSetting.GameServerSetting, host);
        Setting.Set(OnyrSetting.StatusSetting, host + "/static/status/");
        OnyrSetting.OnlyContentVersion = ServedContent.VersionIn(ServedContent.OwnFolder);
        RealtimeNetwork.Session.Dial = RealtimeNetwork.Session.DialSocket;
        if (Fingerprint is not "") World.State<PinnedServer>().Pin(Address, Convert.FromHexString(Fingerprint), Key);
    }

    /// <summary>
    /// Knocks once, before the game starts: what its own dialogs can only call a bad connection is told apart here. Accept it first.
    /// </summary>
    /// <returns>Why nobody can play there; null when all is well.</returns>
    public string? FindProblem()
    {
        var (host, version) = (Address.Authority, WireVersion.With(ServedContent.OwnFolder));
        using var patience = new System.Threading.CancellationTokenSource(TimeSpan.FromSeconds(MostSeconds));
        using var knock = new HttpRequestMessage(HttpMethod.Get, new Uri(Address, $"{WireVersion.Path}?{version}"))
        {
            // As the game's calls, which go on by the same connection.
            Version = HttpVersion.Version20,
        };
        knock.Headers.Add(WireVersion.Header, WireVersion.Number);
        try
        {
            using var answer = HttpRequest.InvokerFor(Address).SendAsync(knock, patience.Token).GetAwaiter().GetResult();
            if (answer.StatusCode == HttpStatusCode.Unauthorized)
                return $"The host at {host} has changed the key since this line was made. Ask for the line that the game prints there now.";
            using var text = new StreamReader(answer.Content.ReadAsStream(patience.Token));
            var number = answer.Headers.TryGetValues(WireVersion.Header, out var told) ? told.First() : null;
            return text.ReadToEnd() == version ? null
                : $"The host at {host} plays another version of the game. {WireVersion.Advise(number)}";
        }
        catch (OperationCanceledException)
        {
            return $"""
                Nobody answers at {host}. Is the host's computer on, do its firewall and its router let the port through?
                If its address has changed, the game there prints the new line.
                """;
        }
        catch (HttpRequestException e) when (e.InnerException is AuthenticationException)
        {
            return $"At {host} is another server than the one of this line. Ask its host for the line that the game prints there now.";
        }
        catch (HttpRequestException e) when (e.HttpRequestError == HttpRequestError.ConfigurationLimitExceeded)
        {
            return $"What answers at {host} is not the game. Ask its host for the line that the game prints there now.";
        }
        catch (HttpRequestException e)
        {
            var way = new ProxyForOthers().GetProxy(Address) is { } proxy ? $", by this computer's proxy {proxy.Authority}" : "";
            return $"""
                No game is open at {host}{way}: {(e.InnerException?.Message ?? e.Message).TrimEnd('.')}.
                Ask the host whether "./play --host" runs there, and for the line that it prints.
                """;
        }
    }
}
