using System;
using System.IO;
using System.Linq;
using System.Numerics;
using ONYR.Network.Realtime;
using ONYR.Rooms;
using ONYR.Testing;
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

    [Fact]
    public void EveryMessageArrivesAsItWasSent_AndNoneWithAValueOfAnotherType()
    {
        var kinds = typeof(RpcMessage).Assembly.GetTypes().Where(type => type.IsSubclassOf(typeof(RpcMessage)) && !type.IsAbstract);
        Assert.All(kinds, kind =>
        {
            var make = kind.GetConstructors().MaxBy(made => made.GetParameters().Length)!;
            var values = make.GetParameters().Select(given => Sample(given.ParameterType, given.Position + 1));
            var message = (RpcMessage)make.Invoke([.. values]);
            var codec = RpcCodec.Of(message);
            var sent = codec.Write(message);
            Assert.Equal(make.GetParameters().Length, sent.Count);

            var bytes = Wire.Encode(sent);
            Assert.Equal(bytes, Wire.Encode(codec.Write(codec.Read((RealtimeTable)Wire.Decode(bytes)!)!)));
            foreach (var (key, value) in sent)
            {
                var spoilt = (RealtimeTable)Wire.Decode(bytes)!;
                spoilt[key] = value is float ? float.NaN : value is string ? 1 : "1";
                Assert.Null(codec.Read(spoilt));
            }
        });
    }

    [Fact]
    public void TheFixedLayoutsAreBigEndian_AndRefuseWhatIsNoNumber()
    {
        Assert.EndsWith("000001023F800000C0000000", Convert.ToHexString(Wire.Encode(new BattleEnemyPositionSynchroData(258, 1, -2))));
        Assert.EndsWith("3F00000000000007",
            Convert.ToHexString(Wire.Encode(new OccurObjectAdditionSetting { additionMoveSpeed = 0.5f, occurGroupId = 7 })));
        Assert.All<object>(
            [new BattleEnemyPositionSynchroData(1, 0, float.NaN), new OccurObjectAdditionSetting { additionMoveSpeed = float.NaN }],
            spoilt => Assert.Throws<InvalidDataException>(() => Wire.Decode(Wire.Encode(spoilt))));
    }
}
