namespace ONYR.UI.Scenes.Myroom.Menu.Window.Dictionary;

/// <summary>The picture, name and amount of a story's reward.</summary>
public sealed class EpisodeRewardGetWindowController : ComponentBase
{
    public const string CROSS_TEXT = "× ";

    [Authored] private TextureLoader RewardTextureLoader { get; set; } = null!;
    [Authored] private Label RewardNameLabel { get; set; } = null!;

    public Task SetupAsync(EpisodeRewardGetWindowParameter parameter)
    {
        var reward = parameter.storyRewardData;
        RewardNameLabel.Text = ResourceSetting.Text.GetGoodsName(reward.goods_type_id, reward.goods_id) + CROSS_TEXT + reward.amount;
        return new(RewardTextureLoader.LoadAsync(
            ImageResourceSetting.Goods.GetGoodsDetailImageName(reward.goods_type_id, reward.goods_id)));
    }

    public void Release() => RewardTextureLoader.Release();

    /// <summary>Does the same as the window's own, which the template calls.</summary>
    [Callable] public void OnClickOkButton() => NavigationHelper.GoBackWindow();
}
