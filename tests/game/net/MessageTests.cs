/*
 * Checks room messages on their way through RpcCodec and the realtime value codec, and their
 * effect on a stage that is not ready. Reflection finds the concrete subclasses of RpcMessage in
 * its assembly and fills their constructors with sample values, so a new kind of message is
 * covered without a change here. The world is created before the custom types are registered, and
 * both happen anew for each test.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Numerics;
using ONYR.Battle.Events;
using ONYR.Battle.Stage;
using ONYR.Network.Realtime;
using ONYR.Rooms;
using ONYR.Testing;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests;

/// <summary>What the members of a room send each other, as it goes over the wire.</summary>
public sealed class MessageTests : IDisposable
{
    private readonly HeadlessWorld world = new();

    public MessageTests() => RealtimeCustomTypes.Register();

    private static ValueCodec Wire => RealtimeNetwork.Client.Codec;

    public void Dispose() => world.Dispose();

    /// <summary>
    /// Builds a predictable value for a constructor parameter. Nullable types are unwrapped first,
    /// so they get a real value instead of null. An array gets one element, made by calling this
    /// method again for the element type. A type not named here needs a public constructor without
    /// parameters, or creating it throws.
    /// </summary>
    private static object Sample(Type type, int number)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type.IsEnum) return Enum.GetValues(type).Cast<object>().Last();
        if (type.IsPrimitive || type == typeof(string)) return Convert.ChangeType(number, type);
        if (type == typeof(Vector2)) return new Vector2(number, 0.5f);
        if (type == typeof(Vector3)) return new Vector3(number, 0.5f, -1);
        if (type == typeof(BattleEnemyPositionSynchroData)) return new BattleEnemyPositionSynchroData(number, 0.5f, -1);
        if (!type.IsArray) return Activator.CreateInstance(type)!;
        var one = Array.CreateInstanceFromArrayType(type, 1);
        one.SetValue(Sample(type.GetElementType()!, number), 0);
        return one;
    }

    private static IEnumerable<RpcMessage> OneOfEach()
    {
        var kinds = typeof(RpcMessage).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(RpcMessage)) && !type.IsAbstract);
        foreach (var kind in kinds)
        {
            // The constructor with the most parameters stands for the whole message. Numbers start
            // at 1 and follow the position, so two swapped numeric fields would show up.
            var make = kind.GetConstructors().MaxBy(made => made.GetParameters().Length)!;
            var values = make.GetParameters().Select(given => Sample(given.ParameterType, given.Position + 1));
            yield return (RpcMessage)make.Invoke([.. values]);
        }
    }

    /// <summary>Who comes back to a raid hears the others while its stage still loads.</summary>
    [Fact]
    public void WhatIsToldBeforeTheStageIsThereHarmsNobody()
    {
        // The managers exist, but no stage is ever set up. Receiving a message in this state must
        // not throw.
        world.Make<StageManager>();
        world.Make<BattleEnemySynchroManager>();
        world.Make<BattlePlayerSynchroManager>();
        world.Make<StageSynchroManager>();
        world.Make<EventSynchroManager>();
        world.Make<MissionManager>();
        world.Make<BattleTimeManager>();
        // What would have set off a cannon or a trap is written down.
        world.Expect("セットアップされていません");
        // A maintenance is looked up at the server, and there is none.
        Assert.All(OneOfEach().Where(message => message is not GetMaintenance),
            message => message.Receive(new(RealtimeNetwork.LocalPlayer, 1)));
    }

    [Fact]
    public void EveryMessageArrivesAsItWasSent_AndNoneWithAValueOfAnotherType()
    {
        Assert.All(OneOfEach(), message =>
        {
            var codec = RpcCodec.Of(message);
            var sent = codec.Write(message);
            // Every constructor parameter has to appear on the wire, so a forgotten one is noticed
            // here.
            Assert.Equal(message.GetType().GetConstructors().Max(make => make.GetParameters().Length), sent.Count);

            var bytes = Wire.Encode(sent);
            // The message is read back and written again, and the bytes are compared, which spares
            // the messages an equality of their own.
            Assert.Equal(bytes, Wire.Encode(codec.Write(codec.Read((RealtimeTable)Wire.Decode(bytes)!)!)));
            foreach (var (key, value) in sent)
            {
                // Decoded afresh for each key, so exactly one value is wrong at a time. Floats
                // become NaN, strings a number and other values a string; Read has to answer null,
                // not throw.
                var spoilt = (RealtimeTable)Wire.Decode(bytes)!;
                spoilt[key] = value is float ? float.NaN : value is string ? 1 : "1";
                Assert.Null(codec.Read(spoilt));
            }
        });
    }

    [Fact]
    public void TheFixedLayoutsAreBigEndian_AndRefuseWhatIsNoNumber()
    {
        // 258 is 00000102 in hex, 1 as a float is 3F800000 and -2 is C0000000. Just the end is
        // compared, which leaves open what the codec puts in front.
        Assert.EndsWith("000001023F800000C0000000", Convert.ToHexString(Wire.Encode(new BattleEnemyPositionSynchroData(258, 1, -2))));
        // The float 0.5 is 3F000000, followed by the group 7 as four bytes.
        Assert.EndsWith("3F00000000000007",
            Convert.ToHexString(Wire.Encode(new OccurObjectAdditionSetting { additionMoveSpeed = 0.5f, occurGroupId = 7 })));
        Assert.All<object>(
            [new BattleEnemyPositionSynchroData(1, 0, float.NaN), new OccurObjectAdditionSetting { additionMoveSpeed = float.NaN }],
            spoilt => Assert.Throws<InvalidDataException>(() => Wire.Decode(Wire.Encode(spoilt))));
    }
}
