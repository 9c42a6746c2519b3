/*
 * Pins the JSON of a raid's snapshot, in which numbers stand for member names. One sample text is
 * read, checked in a few places and written back whole. Broken texts are then given to a filled
 * snapshot, which has to keep what it held.
 */
using System.Text.Json;
using ONYR.Data.BigBattle.Sync;
using Xunit;

namespace ONYR.Tests.Raids;

/// <summary>The text in which a raid's snapshot travels.</summary>
public sealed class SnapshotTests
{
    /// <summary>
    /// For example, 2 is the userId and 6 the totalRecoveryPoint, while enduranceRatio and
    /// transformationEnemyID are spelt out. The line breaks between members are for reading.
    /// </summary>
    private const string Text = """
        {"1":[{"2":7,"3":10,"4":1,"5":2,"6":3,"7":4,"8":5,
        "9":[{"10":1,"11":1.5,"12":2,"13":0.25,"14":3,"37":4,"enduranceRatio":0.5,"38":true}]}],
        "15":[{"16":11,"3":0,"17":true,"9":[],"transformationEnemyID":12}],"19":[{"16":13,"20":1,"21":2,"3":3}],
        "22":[{"23":1,"24":2,"25":3,"26":4,"27":5,"28":false}],"29":[{"30":14,"31":true}],"32":[1,10],"33":{"34":1,"35":2,"36":3}}
        """;

    [Fact]
    public void EveryMemberIsReadByItsNumber_AndWrittenBackAlike()
    {
        var snapshot = new BigBattleSyncData();
        snapshot.DeployJson(Text);
        Assert.Equal((7, 3, 0.5f), (snapshot.GetUserData()![0].userId, snapshot.GetUserData()![0].totalRecoveryPoint,
            snapshot.GetUserData()![0].statusData![0].enduranceRatio));
        Assert.Equal("[uniqueId:13, gimmickStatus:1, hp:3, instructedStatus:2]", snapshot.GetGimmickData()![0].ToString());
        // The texts are compared whole, so the order of members and the form of numbers count too.
        Assert.Equal(Text.ReplaceLineEndings(""), snapshot.GetJson());
    }

    [Theory]
    [InlineData("{")]
    [InlineData("null")]
    [InlineData("""{"1":7}""")]
    [InlineData("""{"15":[null]}""")]
    [InlineData("""{"1":[{"9":[null]}]}""")]
    public void AMalformedTextLeavesTheSnapshotAsItWas(string text)
    {
        var snapshot = new BigBattleSyncData();
        snapshot.DeployJson(Text);
        // A null deep inside a list is refused like broken syntax, and the drops from the first
        // text are still there afterwards.
        Assert.ThrowsAny<JsonException>(() => snapshot.DeployJson(text));
        Assert.Equal([1, 10], snapshot.GetDropUniqueIds()!);
    }
}
