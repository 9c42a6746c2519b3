/*
 * Plays the rank-up animation and leads on to the confirm window. Setup must come before Play, as
 * it gives the animation the callback that opens the window. The finish callback travels in the
 * window's parameter, so the end of the animation alone does not finish the production.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>Celebrates a new rank, then opens the window that tells what it brings.</summary>
public sealed class RankUpProduction : ProductionDataBase
{
    [Authored] private ProductionAnimator RankUpCutIn { get; set; } = null!;

    public void Setup(Action? onFinishProduct, MasterUserGrowData beforeUserGrow, MasterUserGrowData afterUserGrow)
    {
        // Limits are differences between the two ranks, so 20 friends before and 26 after give 6.
        var news = new UserRankUpConfirmWindowParameter
        {
            beforeRank = beforeUserGrow.rank,
            afterRank = afterUserGrow.rank,
            addMaxFriendNumber = afterUserGrow.max_friend_number - beforeUserGrow.max_friend_number,
            addWeaponSlot = afterUserGrow.weapon_slot - beforeUserGrow.weapon_slot,
            onCloseWindow = onFinishProduct,
            disableBackKey = false,
        };
        RankUpCutIn.Setup(ResourceSetting.Animation.Ingame.GetBigBattleResultRankUpEffectName(),
            () => NavigationHelper.GoToWindow<UserRankUpConfirmWindow>(news));
    }

    public override void Release() => RankUpCutIn.Release();

    protected override void ExecutePlay()
    {
        PlaySE(StartSEName);
        RankUpCutIn.Play();
    }
}
