/*
 * Starts a server on a small content folder written by the test and fetches files from it over
 * HTTP. It covers whole files, ranges, a missing file and a path that leads out of the folder, and
 * also that the list version from the content reaches the server's ServiceState. The folder is
 * filled before the server starts, because the version is looked up right after the start. The
 * local Get sends a request and runs the world until it is answered.
 */
using System;
using System.Collections;
using System.IO;
using ONYR.Engine;
using ONYR.Server;
using ONYR.Server.Storage;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class ContentFilesTests
{
    [Fact]
    public void ContentIsHandedOutInRanges_AndItsNewestListIsAnnounced()
    {
        using var world = new HeadlessWorld();
        var content = Path.Combine(Folders.Current.Data, "served");
        Directory.CreateDirectory(Path.Combine(content, "AssetBundle", "StandAlone", "default"));
        // The line break at the end must not become part of the version, which is compared as
        // "1234".
        File.WriteAllText(Path.Combine(content, "AssetBundle", "StandAlone", "version"), "1234\n");
        // Every character equals its own position, so a range can be read off: bytes 3-5 include
        // both ends and give "345".
        File.WriteAllText(Path.Combine(content, "AssetBundle", "StandAlone", "default", "x_7"), "0123456789");
        using var server = GameServer.Start(Path.Combine(Folders.Current.Data, "server"), content);
        var service = server.With(store => store.Find<ServiceState>(0)!);
        Assert.Equal(("1234", true), (service.AssetListVersion, service.PublishedAt > DateTime.UnixEpoch));

        Assert.Equal((206, "345"), Get("AssetBundle/StandAlone/default/x_7", "bytes=3-5"));
        Assert.Equal((200, "0123456789"), Get("AssetBundle/StandAlone/default/x_7"));
        Assert.Equal(404, Get("AssetBundle/StandAlone/default/y_7").Status);
        // %2e%2e stands for "..", so the path points out of the served folder to one beside it.
        // Any status but 200 will do.
        Assert.NotEqual(200, Get("%2e%2e/server/server.db").Status);

        (int Status, string Text) Get(string path, string? range = null)
        {
            using var request = new HttpRequest("GET", $"{server.Address}/static/{path}");
            if (range is not null) request.Headers.Add(new("Range", range));
            world.Run(Waiting(request.Send()));
            return (request.StatusCode, request.Text);
        }
    }

    /// <summary>
    /// World.Run takes a routine, so the single wait is wrapped in one.
    /// </summary>
    private static IEnumerator Waiting(IWait wait)
    {
        yield return wait;
    }
}
