using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using ONYR.Server.Storage;
using Plovak.Brova.Client.Caching.Data;
using Xunit;

namespace ONYR.Tests;

/// <summary>
/// saved-records.json holds one record of each kind as players have them on their disks, with all its members. Only add to it.
/// </summary>
public sealed class SavedRecordTests
{
    private static readonly JsonObject saved = JsonNode.Parse(File.ReadAllText("saved-records.json"))!.AsObject();

    public static IEnumerable<object[]> Kinds => typeof(Store).Assembly.GetTypes()
        .Select(type => new object?[] { type.GetCustomAttribute<StoredAttribute>()?.Kind, type }).Where(row => row[0] is not null)
        .Concat(StoredKinds.OfTheGame.Select(stored => new object?[] { stored.Value, stored.Key }))
        .Append(["CachingUserData", typeof(CachingUserData)])!;

    [Theory]
    [MemberData(nameof(Kinds))]
    public void WhatPlayersOwnIsReadByEachLaterVersion(string kind, Type type)
    {
        Assert.True(saved.ContainsKey(kind), $"Add a record of the new kind \"{kind}\" to saved-records.json, each member with a value.");
        object record;
        try { record = saved[kind].Deserialize(type, Store.Json)!; }
        catch (JsonException e)
        {
            throw new InvalidOperationException($$"""
                Players would lose what their records of the kind "{{kind}}" hold: {{e.Message}}
                If the member has a new name, mark it [JsonPropertyName("its old name")]. If it isn't needed any more, leave it a setter:
                public int OldName { set { } }
                """, e);
        }
        var now = JsonSerializer.SerializeToNode(record, type, Store.Json);
        Assert.True(JsonNode.DeepEquals(saved[kind], now), $"""
            "{kind}" no longer keeps what it held, or has a new member.
            Add a new one to saved-records.json, with a value, but change nothing there.
            Saved: {saved[kind]!.ToJsonString()}
            Now:   {now!.ToJsonString()}
            """);
    }
}
