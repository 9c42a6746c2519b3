using System;
using System.IO;
using System.Net;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests.Rooms;

/// <summary>What a guest reads who can't join: each cause has words of its own.</summary>
public sealed class InvitationTests
{
    private static readonly string digits = new('a', 64);

    [Theory]
    [InlineData("https://192.168.1.20:5400#", 64, "https://192.168.1.20:5400/")]
    [InlineData("./play --join https://[2001:db8::5]:5400#", 64, "https://[2001:db8::5]:5400/")]
    [InlineData("192.168.1.20:5400#", 64, "https://192.168.1.20:5400/")]
    [InlineData("https://192.168.1.20:5400#", 63, "here are 63")]
    [InlineData("http://192.168.1.20:5400#", 64, "It looks like this")]
    [InlineData("", 0, "It looks like this")]
    public void ALineIsUnderstoodHoweverItWasCopied_OrSaysWhatIsMissing(string start, int length, string expected)
    {
        var invitation = Invitation.Read(start + digits[..length], out var problem);

        Assert.Contains(expected, invitation?.Address.GetLeftPart(UriPartial.Path) ?? problem);
    }

    [Fact]
    public void AHostIsFound_AndAnotherServerOrNoneIsToldApart()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-host-").FullName;
        using var game = HeadlessWorld.OnRealTime();
        using var entered = game.World.Enter();
        var door = new OpenDoor(folder, port: 0);
        var server = GameServer.Start(folder, Repository.Path("artifacts/content/served"), door: door);

        Assert.Null(Knock(door.Fingerprint, IPAddress.Loopback));
        if (System.Net.Sockets.Socket.OSSupportsIPv6) Assert.Null(Knock(door.Fingerprint, IPAddress.IPv6Loopback));
        Assert.Contains("another server", Knock(digits, IPAddress.Loopback));
        server.Dispose();
        Assert.Contains("No game is open", Knock(door.Fingerprint, IPAddress.Loopback));
        Directory.Delete(folder, recursive: true);

        string? Knock(string fingerprint, IPAddress at)
        {
            var invitation = Invitation.Read($"https://{new IPEndPoint(at, door.Port)}#{fingerprint}", out _)!;
            invitation.Accept();
            return invitation.FindProblem();
        }
    }
}
