/*
 * Checks how an invitation line is read and which words a guest gets when joining fails. The first
 * tests need only the text of a line or a version number. The later ones accept an invitation
 * inside a headless game, since accepting changes the addresses that game uses, and the last one
 * knocks at a real server on this machine.
 */
using System;
using System.IO;
using System.Net;
using ONYR.Config;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests.Rooms;

/// <summary>What a guest reads who can't join: each cause has words of its own.</summary>
public sealed class InvitationTests
{
    /// <summary>
    /// Stands for the part behind the # sign, 96 characters when whole. The cases cut it shorter to
    /// get incomplete lines.
    /// </summary>
    private static readonly string digits = new('a', 96);

    [Theory]
    [InlineData("https://192.168.1.20:5400#", 96, "https://192.168.1.20:5400/")]
    [InlineData("./play --join “https://[2001:db8::5]:5400#", 96, "https://[2001:db8::5]:5400/")]
    [InlineData("192.168.1.20:5400#", 96, "https://192.168.1.20:5400/")]
    [InlineData("https://192.168.1.20:5400#", 95, "here are 95")]
    [InlineData("https://192.168.1.20:5400#", 64, "an old one")]
    [InlineData("http://192.168.1.20:5400#", 96, "It looks like this")]
    [InlineData("", 0, "It looks like this")]
    public void ALineIsUnderstoodHoweverItWasCopied_OrSaysWhatIsMissing(string start, int length, string expected)
    {
        // A line that can't be read gives null and puts the reason into problem. Each case
        // therefore needs just one expected text, either the address or words of the reason.
        var invitation = Invitation.Read(start + digits[..length], out var problem);

        Assert.Contains(expected, invitation?.Address.GetLeftPart(UriPartial.Path) ?? problem);
    }

    /// <summary>
    /// A game that tells no version counts as older, just as 1.0.0 does.
    /// </summary>
    [Theory]
    [InlineData(null, "It is older")]
    [InlineData("1.0.0", "It is older")]
    [InlineData("99.0.0", "The one here is older")]
    public void OfTwoGamesThatDoNotFitTheOlderOneIsNamed(string? number, string advice) =>
        Assert.StartsWith(advice, WireVersion.Advise(number));

    [Fact]
    public void WhatTravelsChangesOnlyWithTheVersion()
    {
        // Pairs the version number with the start of the fingerprint of what is sent, so neither
        // can change without this test noticing.
        var now = $"{WireVersion.Number} {WireVersion.Own[..16]}";
        Assert.True(now == "1.1.0 673254a64317cad4", $"""
            What games tell each other has changed, and players have to learn by the version who has the older one.
            Raise the version in Onyr.Game.csproj, and write here what has come of it: {now}
            """);
    }

    /// <summary>A host might be anybody, and also decides whether a version is under review.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void OnlyCallsAndTheStateOfTheServiceComeFromTheHost(bool isPetition)
    {
        using var game = new HeadlessWorld();
        const string own = "http://127.0.0.1:1/", host = "https://192.168.1.20:5400/";
        // The closing slash is cut off here, while the checks below still expect it in the
        // addresses that stay with the player's own server.
        Setting.Set(OnyrSetting.GameServerSetting, own[..^1]);
        Invitation.Read($"{host}#{digits}", out _)!.Accept();
        OnyrSetting.isPetition = isPetition;

        // Calls and the status file go to the host, while static content and the official site
        // stay with the own server, whichever way isPetition is set.
        Assert.All([OnyrSetting.GetGameServerURL(), OnyrSetting.STATUS_FILE_URL], address => Assert.StartsWith(host[..^1], address));
        Assert.All([OnyrSetting.GetStaticServerURL(), OnyrSetting.OFFICIAL_SITE_URL], address => Assert.StartsWith(own, address));
    }

    [Fact]
    public void AHostIsFound_AndAnotherServerOrNoneIsToldApart()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-host-").FullName;
        using var game = HeadlessWorld.OnRealTime();
        using var entered = game.World.Enter();
        // Port 0 lets the system choose a free one, which Knock then reads from the door.
        var door = new OpenDoor(folder, port: 0);
        var server = GameServer.Start(folder, Repository.Path("artifacts/content/served"), door: door);

        Assert.Null(Knock(door.Digits, IPAddress.Loopback));
        if (System.Net.Sockets.Socket.OSSupportsIPv6) Assert.Null(Knock(door.Digits, IPAddress.IPv6Loopback));
        // The right fingerprint with a wrong key means the known server with a new key. A wrong
        // fingerprint, in the next check, means another server altogether.
        Assert.Contains("changed the key", Knock(door.Fingerprint + digits[..Invitation.KeyLength], IPAddress.Loopback));
        Assert.Contains("another server", Knock(digits, IPAddress.Loopback));
        // The server has to be closed before the next knock, which expects nobody to answer at the
        // same port.
        server.Dispose();
        Assert.Contains("No game is open", Knock(door.Digits, IPAddress.Loopback));

        // An empty folder serves as the content, so the host's tables differ from the guest's
        // although the program is the same.
        var changed = Directory.CreateDirectory(Path.Combine(folder, "changed")).FullName;
        door = new(folder, port: 0);
        using (GameServer.Start(folder, changed, door: door))
            Assert.Contains("the same one, down to its tables", Knock(door.Digits, IPAddress.Loopback));
        Directory.Delete(folder, recursive: true);

        // Uses whichever door is current, so it follows when a new one is opened. IPEndPoint puts
        // the brackets round an IPv6 address. Null means that nothing stands in the way of
        // joining.
        string? Knock(string behind, IPAddress at)
        {
            var invitation = Invitation.Read($"https://{new IPEndPoint(at, door.Port)}#{behind}", out _)!;
            invitation.Accept();
            return invitation.FindProblem();
        }
    }
}
