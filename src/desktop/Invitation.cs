using System;
using System.Linq;
using ONYR.Config;
using ONYR.Engine;

namespace ONYR.Desktop;

/// <summary>Somebody else's server, as its host's line names it: https://ADDRESS:PORT#FINGERPRINT.</summary>
internal sealed record Invitation(Uri Address, string Fingerprint)
{
    private const int FingerprintLength = 64;

    /// <summary>An account belongs to one server, so each has a folder of its own for the player's files.</summary>
    public string FolderName => Fingerprint.Length > 0 ? Fingerprint : $"{Address.IdnHost.Replace(':', '-')}_{Address.Port}";

    /// <summary>Null for anything else. Without a fingerprint the system's trust holds.</summary>
    public static Invitation? Read(string text)
    {
        if (!Uri.TryCreate(text, UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps) return null;
        var fingerprint = address.Fragment.TrimStart('#').ToLowerInvariant();
        return fingerprint.Length is 0 or FingerprintLength && fingerprint.All(char.IsAsciiHexDigit) ? new(address, fingerprint) : null;
    }

    /// <summary>The running game then talks to that server.</summary>
    public void Accept()
    {
        Setting.Set(OnyrSetting.GameServerSetting, Address.GetLeftPart(UriPartial.Authority));
        if (Fingerprint.Length > 0) World.State<PinnedServer>().Pin(Address, Convert.FromHexString(Fingerprint));
    }
}
