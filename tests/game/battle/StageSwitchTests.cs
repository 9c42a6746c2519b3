/*
 * Checks three separate pieces of stage logic: link switches with their callbacks, the byte form
 * of the map from field to players, and the event of the battle clock. The tests share no state,
 * and the two that need a running world make their own.
 */
using System.Collections.Generic;
using ONYR.Battle.Events;
using ONYR.Battle.Field;
using ONYR.Battle.Stage;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

public sealed class StageSwitchTests
{
    [Fact]
    public void ALinkSwitchCallsBackOnlyWhenItTurns()
    {
        using var world = new HeadlessWorld();
        var (switches, heard) = (world.Make<LinkSwitchManager>(), new List<string>());
        void OnOn() => heard.Add("on");
        switches.AddCallBack(OnOn, 5, isOffTrigger: false);
        switches.AddCallBack(() => heard.Add("off"), 5, isOffTrigger: true);
        switches.Off(5, false);
        switches.On(6, false);
        switches.On(5, false);
        switches.On(5, false);
        switches.Off(5, false);
        // Removal goes by the delegate alone, so the callback has to be a named function. The next
        // On turns the switch again, yet must add no second "on".
        switches.RemoveCallBack(OnOn);
        switches.On(5, false);
        Assert.Equal(["on", "off"], heard);
        Assert.True(switches.IsOn(5));
    }

    [Fact]
    public void TheMapOfWhoStandsWhereKeepsItsOrderOnTheWire()
    {
        var places = new Dictionary<int, List<int>> { [2] = [4, 1], [0] = [], [1] = [3] };
        var bytes = StageSynchroManager.BattleFieldPlayerDictionaryToByteArray(places);
        Assert.Equal([2, 4, 2, 1, 1, 3], bytes);
        // The bytes are pairs of field and player: 2,4 then 2,1 then 1,3. Field 0 has no players
        // and so vanishes, and the appended 9 is half a pair, which reading must ignore.
        var read = StageSynchroManager.ByteArrayToBattleFieldPlayerDictionary([.. bytes, 9]);
        Assert.Equal([2, 1], read.Keys);
        Assert.Equal([4, 1], read[2]);
    }

    [Fact]
    public void AFailingListenerOfTheClockDoesNotSilenceTheOthers()
    {
        using var world = new HeadlessWorld();
        world.Expect("out of order");
        var (clock, heard) = (world.Make<BattleTimeManager>(), 0);
        clock.OnElapsedTime += _ => throw new System.InvalidOperationException("out of order");
        clock.OnElapsedTime += second => heard = second;
        clock.SetTime(7);
        Assert.Equal(7, heard);
    }
}
