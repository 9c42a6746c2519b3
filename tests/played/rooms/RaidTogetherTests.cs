/*
 * Plays a raid from the waiting room until every game is home again, once alone and once with four
 * who were matched at random. The games only have to get there in time; whether the raid was won
 * is then read from the server.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Engine.Extensions;
using ONYR.Network.Realtime;
using ONYR.Server.Raids;
using ONYR.Tools;
using ONYR.UI.Utility.Battle;
using Xunit;
using static ONYR.Tests.Raids.RaidGame;
using static ONYR.UI.Scenes.BigBattle.BigBattleManager;

namespace ONYR.Tests.Rooms;

/// <summary>Whole games that set out from a waiting room and fight one raid.</summary>
public sealed class RaidTogetherTests
{
    [Fact]
    public void ARoomOfOneSetsOutAndWins()
    {
        using var all = new Gathering(1);
        var number = all.Meet(1);
        all.SetOut(all[0]);
        all.Win(all[0]);
        all.Until(() => all[0].IsIn(SceneType.MYROOM_SCENE), "the home", 60);
        Assert.Equal(RaidState.Won, all.RaidOf(number).State);
    }

    [Fact]
    public void FourMatchAtRandom_FightOneRaid_AndAgreeOnHowItWent()
    {
        using var all = new Gathering(4);
        Member[] party = [.. all.All];
        // One after the other, so that whoever looks next finds a room that is already open.
        foreach (var member in party)
        {
            member.Enter(new() { EntryStatus = RoomEntryStatus.AUTO_MATCHING, StageId = Gathering.Stage });
            all.Until(() => member.Seats.Length > 0, "a room", 40);
        }
        all.UntilAllSee(4, party);
        // Taken while the party still sits in the room, as the raid is looked up by it after
        // everybody has gone home.
        var number = party[0].RoomNumber;
        all.SetOut(party);
        all.Win(party);
        all.Until(() => party.All(member => member.IsIn(SceneType.MYROOM_SCENE)), "the home", 60);
        Assert.Equal(RaidState.Won, all.RaidOf(number).State);
    }
}
