using System;
using System.Collections.Generic;
using System.IO;
using ONYR.Config;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Rooms;
using ONYR.Server;
using ONYR.Testing;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Runtime;
using Plovak.Brova.Client.Security;
using Xunit;

namespace ONYR.Tests.Rooms;

/// <summary>The way to a hosted server's rooms: real sockets, TLS with a known certificate, and the account's signed header.</summary>
public sealed class RoomDoorTests
{
    [Fact]
    public void ADamagedCertificateIsReplaced()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-door-").FullName;
        using var game = new HeadlessWorld();
        File.WriteAllBytes(Path.Combine(folder, "certificate.pfx"), new byte[99]);
        Assert.Equal(new OpenDoor(folder, port: 0).Fingerprint, new OpenDoor(folder, port: 0).Fingerprint);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void OnlyThePinnedCertificateIsTrusted_OnlyASignedInPlayerGetsALink_AndOpenLinksEndWithTheServer()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-door-").FullName;
        using var game = HeadlessWorld.OnRealTime();
        var door = new OpenDoor(folder, port: 0);
        var server = GameServer.Start(folder, Repository.Path("artifacts/content/served"), door: door);
        var address = ServerContext.ApiServerUrl = $"https://127.0.0.1:{door.Port}";
        string? TroubleOfARequest()
        {
            using var request = new HttpRequest("GET", address + "/static/status/none").Send();
            game.Until(() => request.IsOver);
            return request.TransportError;
        }

        Assert.NotNull(TroubleOfARequest());
        World.State<PinnedServer>().Pin(new(address), new byte[32]);
        Assert.NotNull(TroubleOfARequest());
        World.State<PinnedServer>().Pin(new(address), Convert.FromHexString(new OpenDoor(folder, port: 0).Fingerprint));
        Assert.Null(TroubleOfARequest());

        WebApiSettings.Setup(address, OnyrSetting.COMMON_CRYPTO_KEY, OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY, false, true, 0, 3, 20);
        game.Run(UserContext.CreateUserDataAsync());
        game.Run(UserContext.UpdateCryptoKeyAsync());
        var rooms = new Uri($"wss://127.0.0.1:{door.Port}/rooms");
        var forged = new Dictionary<string, object?>
        {
            ["UserId"] = UserContext.UserId,
            ["Hash"] = "0",
            ["OneTimeToken"] = UserContext.OneTimeToken,
        };
        foreach (var header in new[] { "", JsonWebToken.Encode(forged, OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY) })
        {
            using var link = new WebSocketLink(rooms, [new("X-APPLICATION-HEADER", header)], HttpRequest.InvokerFor(rooms));
            game.Until(() => link.EndReason is not null);
            Assert.Contains("401", link.EndReason);
        }

        RealtimeRoom.Connect("");
        game.Until(() => RealtimeNetwork.Connected);
        Assert.Equal(UserContext.UserId, RealtimeNetwork.LocalPlayer.UserId);
        server.Dispose();
        Assert.Equal((0, 0), server.Rooms.Service.Count);
        game.Until(() => !RealtimeNetwork.Connected);
        Directory.Delete(folder, recursive: true);
    }
}
