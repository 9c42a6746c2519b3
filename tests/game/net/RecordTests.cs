/*
 * Pins how records turn into MessagePack maps and back, what a read does with missing and unknown
 * keys, and which tokens are accepted. Told derives from Kept, and their members differ in
 * visibility, so that one packed text shows which of them travel. The record tests go through the
 * shared MsgPacker.ObjectPack, the token tests through JsonWebToken.
 */
using System.Collections.Generic;
using System.Linq;
using MessagePack;
using Plovak.Brova.Client.Network.WebAPI;
using Plovak.Brova.Client.Purchase;
using Plovak.Brova.Client.Security;
using Xunit;

namespace ONYR.Tests;

public sealed class RecordTests
{
    private class Kept : ApiResponseDataBase
    {
        private readonly int hidden = 1;
        protected int shared = 2;
        public int Hidden => hidden;
    }

    private sealed class Told : Kept
    {
        private readonly int own = 3;
        public string Name { get; set; } = "名";
        public int? limit = 5;
        public List<Coin?>? coins = [new() { payment = 300, free = -1 }, null];
        public float rate = 0.5f;
        public long[] ids = [1, 1L << 40];
        /// <summary>
        /// Computed and without a setter, so it has no key in the expected map; it lets the test
        /// read the private field.
        /// </summary>
        public int Own => own;
    }

    [Fact]
    public void ARecordTravelsAsAMapOfWhatItsOwnTypeDeclares_AndOfWhatItInheritsUnlessThatIsPrivate()
    {
        var packer = MsgPacker.ObjectPack;
        // ReturnCode is given a value, yet the expected map has no key for it.
        var bytes = packer.Pack(new Told { ReturnCode = 9 });
        Assert.Equal(
            """{"own":3,"Name":"名","limit":5,"coins":[{"payment":300,"free":-1},null],"rate":0.5,"ids":[1,1099511627776],"shared":2}""",
            MessagePackSerializer.ConvertToJson(bytes));
        var back = packer.Unpack<Told>(bytes)!;
        // Hidden did not travel and comes back as 0, not as the 1 of its initialiser.
        Assert.Equal((3, "名", 5, 300, 0), (back.Own, back.Name, back.limit, back.coins![0]!.payment, back.Hidden));
        // 0x80 is MessagePack's map with no entries.
        Assert.Equal([0x80], packer.Pack(new ApiRequestDataDummy()));
    }

    [Fact]
    public void WhatABodyDoesNotHoldIsZero_AndWhatTheRecordDoesNotKnowIsSkipped()
    {
        var read = MsgPacker.ObjectPack.FromJson<Told>("""{"coins":[],"new":{"a":[1,{"b":2}]},"rate":2,"7":1,"limit":null}""")!;
        Assert.Equal((0, null, null, 2f), (read.Own, read.Name, read.limit, read.rate));
        Assert.Empty(read.coins!);
        // A byte each on the way, they would take hundreds in memory.
        var many = $$"""{"coins":[{{string.Join(',', Enumerable.Repeat("{}", 15_000))}}]}""";
        Assert.Equal(15_000, MsgPacker.ObjectPack.FromJson<Told[]>($"[{many}]")![0].coins!.Count);
        // Each list is as long as the one that just passed, so the limit must count the whole
        // body: 30,000 records together are refused.
        Assert.Throws<MessagePackSerializationException>(() => MsgPacker.ObjectPack.FromJson<Told[]>($"[{many},{many}]"));
    }

    [Fact]
    public void TokensAreThoseOfTheStandard()
    {
        const string token = "eyJhbGciOiJIUzI1NiIsInR5cCI6IkpXVCJ9"
            + ".eyJzdWIiOiIxMjM0NTY3ODkwIiwibmFtZSI6IkpvaG4gRG9lIiwiaWF0IjoxNTE2MjM5MDIyfQ"
            + ".SflKxwRJSMeKKF2QT4fwpMeJf36POk6yJV_adQssw5c";
        var claims = JsonWebToken.Decode(token, "your-256-bit-secret");
        // The claims are boxed, so the number has to come back as a long; an int of the same value
        // would not be equal.
        Assert.Equal(("John Doe", 1516239022L), (claims["name"], claims["iat"]));
        Assert.Equal(claims, JsonWebToken.Decode(JsonWebToken.Encode(claims, "onyr"), "onyr"));
    }

    /// <summary>
    /// Assert.Throws wants exactly this exception type, so a parsing error from a lower layer must
    /// not come through as it is.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("a.b")]
    [InlineData("a.b.c")]
    [InlineData("eyJhbGciOiJub25lIn0.e30.")]
    [InlineData("eyJhbGciOiJIUzI1NiJ9.e30.AAAA")]
    public void OtherTokensAreRefused(string token) => Assert.Throws<JsonWebTokenException>(() => JsonWebToken.Decode(token, "onyr"));
}
