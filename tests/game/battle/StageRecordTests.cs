/*
 * Checks the stage records without a battle: how a base is merged into a stage, how events are
 * sorted into lists by kind, and how ways between fields are found. Field and Graph build the
 * small inputs, and the results are compared in order, since the order is part of what is
 * promised.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Battle.Stage;
using Xunit;

namespace ONYR.Tests;

public sealed class StageRecordTests
{
    private static BattleFieldData Field(int index, params string[] enemies) =>
        new(index, "field") { enemyDataList = [.. enemies.Select(status => new EnemyData(status))] };

    [Fact]
    public void ABaseAddsBehindTheStagesOwn_AndLeavesTheAssetAlone()
    {
        var asset = new ScriptableStageData { battleFieldDataList = [Field(0, "own"), Field(2)] };
        // Fields are matched by index, not by place in the list. The stage has no field 1, so
        // "lost" is dropped, while "base" joins the stage's field 0 although it comes second here.
        var baseData = new StageData { introDataName = "intro", battleFieldDataList = [Field(1, "lost"), Field(0, "base")] };
        baseData.battleFieldDataList[1].eventDataGroup.appearEventDataList.Add(new());
        baseData.eventDataGroup.retreatEventDataList.Add(new());
        var stage = new StageData(asset.Copy());
        stage.CombineBaseData(baseData);
        Assert.Equal([0, 2], stage.battleFieldDataList.Select(field => field.index));
        Assert.Equal(["own", "base"], stage.battleFieldDataList[0].enemyDataList.Select(enemy => enemy.resourceName));
        Assert.IsType<AppearEventData>(Assert.Single(StageDataUtility.GetAllEventData(stage.battleFieldDataList[0].eventDataGroup)));
        Assert.IsType<RetreatEventData>(Assert.Single(StageDataUtility.GetAllEventData(stage.eventDataGroup)));
        Assert.Equal("intro", stage.introDataName);
        // The copy keeps the merge away from the asset, which still has only its own enemy.
        Assert.Single(asset.battleFieldDataList[0].enemyDataList);

        // Now two base fields claim index 0, and the merge refuses.
        baseData.battleFieldDataList.Add(Field(0));
        Assert.Throws<InvalidOperationException>(() => stage.CombineBaseData(baseData));
    }

    [Fact]
    public void EveryKindOfEventHasItsRecordAndItsList()
    {
        var (group, kinds) = (new EventDataGroup(), Enum.GetValues<StageEventType>());
        // Added in reverse, yet read back in the order of the enum: the order comes from the
        // lists, not from the adding.
        foreach (var kind in kinds.Reverse()) StageDataUtility.AddEventDataToGroup(StageDataUtility.GetEventDataInstance(kind), group);
        // Adding the group to itself doubles each list, so the two records of a kind come out side
        // by side. The lists must bear being read while they are their own target.
        StageDataUtility.AddRangeDataToGroup(group, group);
        Assert.Equal(kinds.SelectMany(kind => new[] { kind, kind }),
            StageDataUtility.GetAllEventData(group).Select(data => data.stageEventType));
        Assert.Throws<ArgumentException>(() => StageDataUtility.GetEventDataInstance((StageEventType)3));
    }

    /// <summary>Each word is a field, followed by those that its exits lead to.</summary>
    private static FieldGraph Graph(string exits) => new([.. exits.Split(' ').Select(word => new TransitionDataGroup(word[0] - '0',
        [.. word[1..].Select(to => new TransitionData { ToBattleFieldIndex = to - '0' })]))]);

    /// <summary>
    /// In "012 13 24 35 4 5" field 0 leads to 1 and 2, 1 to 3, and so on. Loading goes by distance,
    /// 012345; the reachable list notes all exits of a field and then follows the first to its end,
    /// so 5 comes before 4. A way is "exit:depth": "2:2" is 0, 2, 4. A loop back to the start is no
    /// way, and in the last row the depth is 3, along 0, 1, 2, 4.
    /// </summary>
    [Theory]
    [InlineData("0 1 2", "0", "0", "")]
    [InlineData("012 13 24 35 4 5", "012345", "012354", "2:2")]
    [InlineData("041 14 4", "041", "041", "4:1 1:2")]
    [InlineData("014 10 4", "014", "014", "4:1")]
    [InlineData("01 124 24 4", "0124", "0124", "1:3")]
    public void WaysAreFoundAlongTheExits(string exits, string loadOrder, string reachable, string towardsFour)
    {
        var (graph, ways) = (Graph(exits), new List<ReachableTransitionData>());
        graph.ExitsTowards(4, 0, ways);
        Assert.Equal((loadOrder, reachable), (string.Concat(graph.NearestFirst(0)), string.Concat(graph.ReachableFrom(0))));
        Assert.Equal(towardsFour, string.Join(' ', ways.Select(way => $"{way.transitionData.ToBattleFieldIndex}:{way.depth}")));
    }
}
