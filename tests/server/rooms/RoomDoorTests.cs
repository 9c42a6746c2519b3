/*
 * Checks the way into a hosted server in two stages. The first test builds `OpenDoor` repeatedly
 * over one folder and compares its `Digits`, the certificate's fingerprint followed by the key,
 * while the files beneath are damaged or deleted. The second starts a whole server and goes in
 * step by step: pinned certificate, key, signed account header, room link. Each step is tried
 * wrongly before it is done right, so the order of the statements matters.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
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
    public void TheLineStays_UntilItsKeyIsDamagedOrGone_AndOnlyTheUserCanReadItsFiles()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-door-").FullName;
        using var game = new HeadlessWorld();
        // The files start with 99 zero bytes each, so the first `Line()` finds no usable
        // certificate or key, and the second must read back what the first one left.
        var files = new[] { "certificate.pfx", "certificate.pfx.copy", "door.key" }.Select(name => Path.Combine(folder, name)).ToList();
        foreach (var file in files) File.WriteAllBytes(file, new byte[99]);
        var line = Line();
        Assert.Equal(line, Line());
        if (!OperatingSystem.IsWindows())
            Assert.All(files, file => Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, File.GetUnixFileMode(file)));
        // Guests have their accounts by the certificate.
        foreach (var file in files.Take(2))
        {
            File.Delete(file);
            Assert.Equal(line, Line());
            // Turns over the single byte at index 300, which does damage only if the file is
            // longer than that. Reading the file also proves that the `Line()` before has put it
            // back, since a missing file would throw. The other certificate file is whole at each
            // step.
            File.WriteAllBytes(file, [.. File.ReadAllBytes(file).Select((value, i) => i == 300 ? (byte)~value : value)]);
            Assert.Equal(line, Line());
        }
        File.Delete(files[2]);
        // The first 64 hex digits are the 32 bytes of the fingerprint. They survive the loss of
        // the key file, while the digits after them change.
        Assert.Equal(line[..64], Line()[..64]);
        Assert.NotEqual(line, Line());
        Directory.Delete(folder, recursive: true);

        string Line() => new OpenDoor(folder, port: 0).Digits;
    }

    [Fact]
    public void OnlyThePinnedCertificateIsTrusted_WithoutTheKeyThereIsNothing_OnlyASignedInPlayerGetsALink_AndItEndsWithTheServer()
    {
        var folder = Directory.CreateTempSubdirectory("onyr-door-").FullName;
        using var game = HeadlessWorld.OnRealTime();
        var door = new OpenDoor(folder, port: 0);
        var server = GameServer.Start(folder, Repository.Path("artifacts/content/served"), door: door);
        var address = ServerContext.ApiServerUrl = $"https://127.0.0.1:{door.Port}";
        var (fingerprint, key) = (Convert.FromHexString(door.Fingerprint), door.Digits[door.Fingerprint.Length..]);
        // Gives 0 when no HTTP answer came at all, as when the certificate isn't the pinned one. A
        // 401 therefore means that TLS has already succeeded.
        int StatusOf(string path)
        {
            using var request = new HttpRequest("GET", address + path).Send();
            game.Until(() => request.IsOver);
            return request.StatusCode;
        }
        void Pin(byte[] print, string shown) => World.State<PinnedServer>().Pin(new(address), print, shown);

        Assert.Equal(0, StatusOf(WireVersion.Path));
        Pin(new byte[32], key);
        Assert.Equal(0, StatusOf(WireVersion.Path));
        // The right certificate with a key that lacks its first character: the connection stands,
        // but each of these paths gives the same 401.
        Pin(fingerprint, key[1..]);
        Assert.All(["", WireVersion.Path, "/static/Cpk/version", "/static/status/none", "/rooms", "/auth/signup", "/log/api"],
            path => Assert.Equal(401, StatusOf(path)));
        Pin(fingerprint, key);
        Assert.Equal(200, StatusOf(WireVersion.Path));

        WebApiSettings.Setup(address, OnyrSetting.COMMON_CRYPTO_KEY, OnyrSetting.JSON_WEB_TOKEN_ENCODE_KEY, false, true, 0, 3, 20);
        game.Run(UserContext.CreateUserDataAsync());
        game.Run(UserContext.UpdateCryptoKeyAsync());
        var rooms = new Uri($"wss://127.0.0.1:{door.Port}/rooms");
        // User ID, one-time token and encoding key are the real ones, and only the hash is wrong,
        // so a well-formed header alone must not open the rooms.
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
        Assert.Equal(200, StatusOf("/static/Cpk/version"));
        server.Dispose();
        // The rooms are empty as soon as `Dispose` returns, but the client hears of the end over
        // its socket, and so has to be waited for.
        Assert.Equal((0, 0), server.Rooms.Service.Count);
        game.Until(() => !RealtimeNetwork.Connected);
        Directory.Delete(folder, recursive: true);
    }
}
