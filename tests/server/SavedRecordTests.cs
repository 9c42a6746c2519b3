/*
 * Keeps changes to the classes from costing players their saved data. Kinds pairs each stored kind
 * with the class that reads it; one test reads and rewrites the saved sample of each, and another
 * looks for samples that no class reads any more. The last two tests cover what the samples can't
 * show: member names on the wire, and the ids under which records lie.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using ONYR.Server;
using ONYR.Server.Players;
using ONYR.Server.Storage;
using ONYR.Tests.Rewards;
using ONYR.UI.Scenes.Novel;
using Plovak.Brova.Client.Caching.Data;
using Plovak.Brova.Client.Network.WebAPI;
using Xunit;

namespace ONYR.Tests;

/// <summary>
/// saved-records.json holds one record of each kind as players have them on their disks, with all its members. Only add to it.
/// </summary>
public sealed class SavedRecordTests
{
    /// <summary>
    /// The path is relative, so the file must lie in the working directory of the test run.
    /// </summary>
    private static readonly JsonObject saved = JsonNode.Parse(File.ReadAllText("saved-records.json"))!.AsObject();

    /// <summary>
    /// Rows of kind and type from three sources: classes of the server's assembly marked [Stored],
    /// the game's own table, whose key is the type and whose value is the kind, and
    /// CachingUserData, which is added by hand. Types without the attribute give a null kind and
    /// are dropped.
    /// </summary>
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
        // Either read can throw JsonException: the first if a member is required, the second if a
        // saved value no longer fits the type of its member. The catch turns both into advice on
        // what to do.
        try
        {
            // What is new isn't in the records of earlier versions.
            JsonSerializer.Deserialize("{}", type, Store.Json);
            record = saved[kind].Deserialize(type, Store.Json)!;
        }
        catch (JsonException e)
        {
            throw new InvalidOperationException($"""
                Players would lose what their records of the kind "{kind}" hold: {e.Message}
                If the member has a new name, mark it [JsonPropertyName("its old name")]. If it isn't needed any more, leave it there.
                If it is new, give it a default in place of "required": earlier records don't have it.
                """, e);
        }
        // Reading can pass over a saved member that the class no longer has, so the record is
        // written again and compared. A lost member is then missing and a new one is extra.
        // DeepEquals ignores the order of members, so moving them in the class is harmless here.
        var now = JsonSerializer.SerializeToNode(record, type, Store.Json);
        Assert.True(JsonNode.DeepEquals(saved[kind], now), $"""
            "{kind}" no longer keeps what it held, or has a new member.
            Add a new one to saved-records.json, with a value, but change nothing there.
            Saved: {saved[kind]!.ToJsonString()}
            Now:   {now!.ToJsonString()}
            """);
    }

    [Fact]
    public void NoKindIsForgotten()
    {
        // Goes from the samples to the classes. A kind whose class was removed gives no row in
        // Kinds, so the test above would not even run for it.
        foreach (var (kind, _) in saved)
            Assert.True(Kinds.Any(row => kind.Equals(row[0])), $"""
                Players have records of the kind "{kind}", which no class reads any more. A class with a new name keeps [Stored("{kind}")].
                """);
    }

    /// <summary>
    /// Now is the reference, and the three classes below each differ from it in one respect. Part
    /// and Call keep their names throughout, so a different digest can only come from the member.
    /// </summary>
    private static class Now { public sealed record Part(bool flag); public sealed record Call(Part[] parts); }
    private static class Same
    {
        /// <summary>
        /// The property: target puts the wire name on the generated property; an attribute on a
        /// record's parameter otherwise belongs to the parameter.
        /// </summary>
        public sealed record Part([property: JsonPropertyName("flag")] bool isOn);
        public sealed record Call(Part[] parts);
    }
    private static class Renamed { public sealed record Part(bool isOn); public sealed record Call(Part[] parts); }
    private static class Retyped { public sealed record Part(int flag); public sealed record Call(Part[] parts); }

    /// <summary>Many of these records also go over the wire, and what is done for the disk must be right there.</summary>
    [Fact]
    public void AMemberWithANewNameIsKnownToGamesWithTheOldOne_OrTheyDoNotPlayTogether()
    {
        var packer = MsgPacker.ObjectPack;
        // Packed from isOn and read into flag: the two sides meet only through the name in the
        // attribute.
        var read = packer.Unpack<Now.Call>(packer.Pack(new Same.Call([new(isOn: true)])));
        Assert.True(read!.parts[0].flag);
        var version = WireVersion.DigestOf(typeof(Now.Call));
        Assert.Equal(version, WireVersion.DigestOf(typeof(Same.Call)));
        // A member with another name or another type must change the digest, as such games could
        // not read each other's calls.
        Assert.All([typeof(Renamed.Call), typeof(Retyped.Call)], other => Assert.NotEqual(version, WireVersion.DigestOf(other)));
    }

    /// <summary>The ids are written here as they are on players' disks.</summary>
    [Fact]
    public void WhatLiesUnderAnIdIsFoundByEachLaterVersion()
    {
        using var player = new Adventurer();
        player.Change(store =>
        {
            var (me, owned) = (player.Id, new Possessions(store, player.Id));
            Found(new Stock { Amount = 3 }, "material 5", () => owned.Material(5) == 3);
            Found(new Stock { Amount = 4 }, "ticket 5", () => owned.Tickets(5) == 4);
            Found(new Entry(), "0 5", () => new Collection(store, me).Has(Collected.Unit, 5));
            Found(new Entry(), "1 6", () => new Collection(store, me).Has(Collected.Weapon, 6));
            Found(new Entry(), "2 7", () => new Collection(store, me).Has(Collected.Enemy, 7));
            Found(new Seen(), "2 5", () => new Stories(store, me).WasRead(StoryType.UNIT, 5));
            // Counted from 1 again, new units, weapons and presents would take the place of old ones.
            Assert.Equal(["present", "unit", "weapon"], store.IdsOf<Last>(me));

            // Saves a record under an id written out by hand, then asks the class that normally
            // builds that id. If it builds the id differently now, it finds nothing and the test
            // fails.
            void Found<T>(T record, string id, Func<bool> isFound) where T : class
            {
                store.Save(record, me, id);
                Assert.True(isFound(), $"Players would lose what they have under the id \"{id}\". Ids never change.");
            }
        });
    }

    /// <summary>
    /// These small classes stand for the server's own through the kind in [Stored], so they need
    /// only the members that the checks read.
    /// </summary>
    [Stored("OwnedStock")]
    private sealed class Stock { public int Amount { get; set; } }

    [Stored("DictionaryEntry")]
    private sealed class Entry { public string At { get; set; } = ""; }

    [Stored("SeenStory")]
    private sealed class Seen;

    /// <summary>
    /// Serves only as the type argument of IdsOf; none is saved here.
    /// </summary>
    [Stored("LastId")]
    private sealed class Last;
}
