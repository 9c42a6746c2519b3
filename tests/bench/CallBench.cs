/*
 * Times a maintenance request made through the client's own call routine against a plain
 * HttpClient post, both to a server started here. The sign-up has to come first: it runs the
 * routines that create the user and update the key, and the bare body is encrypted with that key.
 */
using System;
using System.Collections.Generic;
using System.Net.Http;
using ONYR.Data.WebAPI.Maintenance;
using ONYR.Engine;
using ONYR.Server;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Runtime;
using Plovak.Brova.Client.Security;

namespace ONYR.Bench;

/// <summary>
/// A call to the game server, packed, sealed, sent, checked and read, beside a bare client that posts the same bytes to the same server.
/// </summary>
internal static class CallBench
{
    public static void Run(Bench bench)
    {
        using var caller = new Caller();
        using var server = GameServer.Start(Folders.Current.Data);
        caller.SignUp(server.Address);

        using var client = new HttpClient();
        var url = server.Address + "/maintenance/get_maintenance_list";
        var headers = MaintenanceApiClient.GetHttpRequestHeader();
        // Packed and encrypted once, outside the timed work, so a bare round pays only for the
        // post and for reading the answer.
        var body = AesCrypto.Encrypt(MaintenanceApiClient.Instance.RandomIv, UserContext.CryptoKey,
            MsgPacker.ObjectPack.Pack(new ApiRequestDataDummy()));
        bench.Compare("a call to the server", 1.5, () => caller.Do(MaintenanceApiClient.GetMaintenanceList()), () =>
            Post(client, url, headers, body));
    }

    private static void Post(HttpClient client, string url, Dictionary<string, string> headers, byte[] body)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = new ByteArrayContent(body) };
        // Content headers such as Content-Type are refused by the request's own collection, which
        // returns false, and go to the content instead.
        foreach (var (name, value) in headers)
            if (!request.Headers.TryAddWithoutValidation(name, value)) request.Content.Headers.TryAddWithoutValidation(name, value);
        using var response = client.SendAsync(request).GetAwaiter().GetResult();
        if (response.Content.ReadAsByteArrayAsync().GetAwaiter().GetResult().Length == 0)
            throw new InvalidOperationException("The server refused the bytes.");
    }
}
