namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>One window for each reward of a first clear, then one for the players who were met for the first time.</summary>
public sealed class BattleResultOtherRewardProduction : WindowSeriesProduction
{
    private List<BattleResultOtherRewardWindowParameter> rewards = [];

    public void Setup(
        BigBattleResultRewardData[]? firstClearRewards, BigBattleFirstMeetingRewardData? firstMeetingReward, Action? onFinishAllProduct)
    {
        OnFinishProduct = onFinishAllProduct;
        rewards = [.. (firstClearRewards ?? [])
            .Select(reward => new BattleResultOtherRewardWindowParameter(BattleResultOtherRewardType.FIRST_CLEAR, reward))];
        if (firstMeetingReward is { first_meeting_number: > 0 })
            rewards.Add(new(BattleResultOtherRewardType.FIRST_MEETING, firstMeetingReward));
    }

    protected override IEnumerable<IEnumerator> Windows() => rewards.Select(Show<BattleResultOtherRewardWindow>);
}
