/*
 * Checks how numbers and kinds are turned into the names of voices and effects, including input
 * that names nothing. A HeadlessWorld is set up for each case, since the lookups can draw at
 * random and can report messages.
 */
using System.Collections.Generic;
using System.Linq;
using ONYR.Config;
using ONYR.Config.Const;
using ONYR.Engine;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class CueNameTests
{
    /// <summary>
    /// A name is the character, both parts and a two-digit recording: 11075, 01, 02 and 01 give
    /// 11075010201. An empty second part gives an empty name.
    /// </summary>
    [Theory]
    [InlineData(11075, "01", "02", "11075010201")]
    [InlineData(11075, "01", "01", "11075010101 11075010102 11075010103")]
    [InlineData(30001, "02", "01", "30001020101")]
    [InlineData(30001, "03", "01", "30001030101")]
    [InlineData(11075, "09", "01", "11075090101")]
    [InlineData(11075, "01", "", "")]
    public void AVoiceNamesOneOfItsRecordings(int character, string first, string second, string names)
    {
        using var world = new HeadlessWorld();
        // The choice is random, so a hundred draws are taken to make it all but certain that each
        // of three recordings turns up. Sorting makes the result comparable.
        var drawn = Enumerable.Range(0, 100).Select(_ => SoundResourceSetting.VOICE.GetVoiceDataName(character, first, second))
            .Distinct().Order();
        Assert.Equal(names, string.Join(' ', drawn));
    }

    [Fact]
    public void NumbersThatNameNothingAreTold()
    {
        using var world = new HeadlessWorld();
        world.Expect("指定されたSEが見つかりません。: INVALID");
        Assert.Equal("", SoundResourceSetting.SE.OutGame.GetResourceName(OutGameSEKind.INVALID));
        Assert.Equal(21007, SoundResourceSetting.VOICE.CreateEnemyVoiceBaseId(331100710));
        Assert.Equal(0, SoundResourceSetting.VOICE.CreateEnemyVoiceBaseId(1000000000));
        Assert.Equal("", SoundResourceSetting.VOICE.GetVoiceDataName(80999801, new List<string>()));
        // The last digit of the number is left out: 80999801 and 01 are joined.
        Assert.Equal("8099980101", SoundResourceSetting.VOICE.GetVoiceDataName(809998011, "01"));
    }
}
