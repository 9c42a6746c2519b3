/*
 * Draws one challenge into a row that the scrolling list uses again for others. Setup runs each
 * time the row gets an entry and sets each part in both directions, on or off, because the row may
 * still show another challenge. What shows depends on three states: open, cleared with the reward
 * waiting, and cleared with the reward taken. The id and the transition code are kept for the two
 * buttons, and the callbacks for OnEnabled.
 */
namespace ONYR.UI.Scenes.Myroom.Menu.Challenge;

/// <summary>A challenge in its list. Its button leads to where it is done, or takes its reward.</summary>
public sealed class ChallengeListItemAchievement : ChallengeListItemBase
{
    public const int REWARD_ICON_SIZE = 100, REWARD_ICON_DEPTH = 3;

    private int achievementId;
    private string transitionCode = "";
    private Func<Animator, Animator>? onActiveNewIcon, onActiveAchievementIcon;

    /// <summary>Shows the reward, with the challenge's title as its text.</summary>
    [Authored] private GoodsRow Reward { get; set; } = null!;
    [Authored] private SceneObject ChallengeButton { get; set; } = null!;
    [Authored] private Button ReceiveButton { get; set; } = null!;
    [Authored] private Sprite ReceiveButtonText { get; set; } = null!;
    [Authored] private SceneObject GrayOut { get; set; } = null!;
    [Authored] private Animator NewIconAnimator { get; set; } = null!;
    [Authored] private Animator AchievementAnimator { get; set; } = null!;

    public Action<int>? OnClickReceive { get; set; }

    /// <summary>The two callbacks bring a mark that shows into step with those of the other rows, and give it back.</summary>
    public void Setup(ClientAchievementData? achievementData, Func<Animator, Animator>? onActiveNewIcon,
        Func<Animator, Animator>? onActiveAchievementIcon)
    {
        // Without an entry the row stays as it was, id and callbacks included.
        if (achievementData is not { RewardData: var reward, IsClear: var isClear } entry) return;
        (achievementId, transitionCode) = (entry.AchievementId, entry.TransitionData.transition_code);
        (this.onActiveNewIcon, this.onActiveAchievementIcon) = (onActiveNewIcon, onActiveAchievementIcon);
        Reward.Show(reward.goods_type_id, reward.goods_id, reward.amount, entry.Title, REWARD_ICON_SIZE, REWARD_ICON_DEPTH);
        SetProgress(entry.UserConditionCount, entry.MasterConditionCount);
        SetLimit(entry.TimeLimit);
        // The two buttons exclude each other. This one shows while the challenge is open and has
        // somewhere to lead; the other shows from the clearing on and is disabled once the reward
        // is taken.
        ChallengeButton.SetActive(!isClear && !string.IsNullOrEmpty(transitionCode));
        ReceiveButton.SceneObject.SetActive(isClear);
        ReceiveButton.SetEnableEx(!entry.IsReceived);
        ReceiveButtonText.SpriteName = ImageResourceSetting.Challenge.GetReceiveButtonTextName(!entry.IsReceived);
        FinishedIcon.SetActive(isClear);
        GrayOut.SetActive(isClear && entry.IsReceived);
        // Clearing a challenge hides its new mark even if the player hasn't seen it yet.
        NewIconAnimator.SceneObject.SetActive(!isClear && entry.IsNew);
        AchievementAnimator.SceneObject.SetActive(entry.CanReceive);
        // The marks have just been switched on a row that may already be active, so they are
        // brought into step here too.
        OnEnabled();
    }

    [Callable] public void OnClickReceiveButton() => OnClickReceive?.Invoke(achievementId);

    [Callable] public void OnClickChallengeButton() => ChallengeTransitions.Go(transitionCode);

    /// <summary>
    /// A hidden mark is left alone. Before the first Setup the callbacks are null and nothing
    /// happens.
    /// </summary>
    protected override void OnEnabled()
    {
        if (NewIconAnimator.SceneObject.ActiveSelf) onActiveNewIcon?.Invoke(NewIconAnimator);
        if (AchievementAnimator.SceneObject.ActiveSelf) onActiveAchievementIcon?.Invoke(AchievementAnimator);
    }
}
