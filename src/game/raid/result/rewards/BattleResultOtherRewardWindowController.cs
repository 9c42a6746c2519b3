namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>A reward's picture and amount, under the words for why it is given.</summary>
public sealed class BattleResultOtherRewardWindowController : ComponentBase
{
    private const string MeetingText = "初めて協力プレイをした仲間が{0}人いたので\n宝玉を{1}個獲得しました\n\nあと{2}人まで報酬が獲得できます";

    [Authored] private SceneObject FirstClearObject { get; set; } = null!;
    [Authored] private SceneObject FirstMeetingObject { get; set; } = null!;
    [Authored] private Label ExplanationLabel { get; set; } = null!;
    [Authored] private Label AmountLabel { get; set; } = null!;
    [Authored] private TextureLoader ItemTextureLoader { get; set; } = null!;

    /// <summary>Around pictures that have a ground of their own.</summary>
    [Authored] private SceneObject PictureFrame { get; set; } = null!;

    /// <summary>The task ends when the picture is there.</summary>
    public Task Setup(BattleResultOtherRewardType rewardType, BigBattleResultRewardData reward)
    {
        FirstClearObject.SetActive(rewardType == BattleResultOtherRewardType.FIRST_CLEAR);
        FirstMeetingObject.SetActive(rewardType == BattleResultOtherRewardType.FIRST_MEETING);
        if (reward is BigBattleFirstMeetingRewardData met)
            ExplanationLabel.Text = string.Format(MeetingText, met.first_meeting_number, met.amount, met.first_meeting_remaining_number);
        AmountLabel.Text = $"×{reward.amount}";
        // Without a known kind it shows as coins, which these rewards usually are.
        var isCoin = MasterData.GetGoodsTypeDefine(reward.goods_type_id)?.Kind is GoodsTypeKind.COIN or null;
        PictureFrame.SetActive(!isCoin);
        return new(ItemTextureLoader.LoadAsync(isCoin
            ? ImageResourceSetting.Goods.Coin.GetCoinDetailImageName()
            : ImageResourceSetting.Goods.GetGoodsThumbName(reward.goods_type_id, reward.goods_id)));
    }

    public void Release() => ItemTextureLoader.Release();

    [Callable] public void OnClickOKButton() => NavigationHelper.GoBackWindow();
}
