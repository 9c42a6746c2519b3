namespace ONYR.UI.Scenes.BigBattleResult;

public enum BattleResultOtherRewardType { INVALID = 0, FIRST_CLEAR = 1, FIRST_MEETING = 2 }

public sealed class BattleResultOtherRewardWindowParameter(BattleResultOtherRewardType type, BigBattleResultRewardData reward) : WindowParameterBase
{
    public BattleResultOtherRewardType rewardType => type;
    public BigBattleResultRewardData rewardData => reward;
}

/// <summary>Shows one reward for a first clear or a first meeting.</summary>
public sealed class BattleResultOtherRewardWindow : WindowBase
{
    private const string MeetingText = "初めて協力プレイをした仲間が{0}人いたので\n宝玉を{1}個獲得しました\n\nあと{2}人まで報酬が獲得できます";

    [Authored] private SceneObject FirstClearObject { get; set; } = null!;
    [Authored] private SceneObject FirstMeetingObject { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;
    [Authored] private Label AmountLabel { get; set; } = null!;
    [Authored] private TextureLoader ItemTextureLoader { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        if (parameter is not BattleResultOtherRewardWindowParameter { rewardData: var reward, rewardType: var type }) return null;
        FirstClearObject.SetActive(type == BattleResultOtherRewardType.FIRST_CLEAR);
        FirstMeetingObject.SetActive(type == BattleResultOtherRewardType.FIRST_MEETING);
        if (reward is BigBattleFirstMeetingRewardData meeting)
            ExplanationLabel.Text = string.Format(MeetingText, meeting.first_meeting_number, meeting.amount, meeting.first_meeting_remaining_number);
        AmountLabel.Text = $"×{reward.amount}";
        var isCoin = MasterData.GetGoodsTypeDefine(reward.goods_type_id)?.Kind is GoodsTypeKind.COIN or null;
        return new(ItemTextureLoader.LoadAsync(isCoin
            ? ImageResourceSetting.Goods.Coin.GetCoinDetailImageName() : ImageResourceSetting.Goods.GetGoodsThumbName(reward.goods_type_id, reward.goods_id)));
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        ItemTextureLoader.Release();
        return null;
    }

    [Callable] public void OnClickOKButton() => GoBack();
}
