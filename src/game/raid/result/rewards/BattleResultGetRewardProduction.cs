/*
 * Presents drops, money and souls as steps, then waits for the player. ExecuteSetup gives each
 * step its content and finish callback, and IsDue leaves out the new-item step when there is
 * nothing new. The end of the steps only uncovers the list, while OnClickOKButton finishes the
 * part.
 */
using static ONYR.Data.Const.BigBattleResultProductType;

namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>The second part of the result: what dropped, the money and the souls. It waits for its button.</summary>
public sealed class BattleResultGetRewardProduction : BattleResultProductionBase
{
    /// <summary>
    /// ExecuteSetup decides this and IsDue reads it, so setup must come before the steps are
    /// played.
    /// </summary>
    private bool enabledNewItem;

    [Authored] private Label GetMoneyLabel { get; set; } = null!;
    [Authored] private Label GetSoulLabel { get; set; } = null!;
    [Authored] private ScrollView RewardListScrollView { get; set; } = null!;

    /// <summary>Lies over the list while it fills, so that a tap there hurries too.</summary>
    [Authored] private SceneObject RewardListCover { get; set; } = null!;

    public override void ExecuteSetup(GetBigBattleResultResponseData resultData)
    {
        // Raids give no units.
        var weapons = (resultData.reward_data ?? [])
            .Where(reward => reward.new_flag && MasterData.GetGoodsTypeDefine(reward.goods_type_id)?.Kind == GoodsTypeKind.WEAPON)
            .Select(reward => MasterData.Weapon[reward.goods_id]).ToList();
        // A response without user data gets a blank object, so the two counting steps still have
        // amounts to read.
        var gain = resultData.user_data ?? new();
        enabledNewItem = weapons.Count > 0;
        RewardListCover.SetActive(true);
        SetupSteps((step, finish) =>
        {
            switch (step.ProductType)
            {
                case BATTLE_RESULT_GET_REWARD_LIST: step.SetupRewardItemListProduct(resultData.reward_data, finish); break;
                case BATTLE_RESULT_NEW_ITEM_GET: step.SetupNewItemGetProduct(units: null, weapons, finish); break;
                case BATTLE_RESULT_GET_MONEY_COUNT_UP: Count(step, gain.total_get_money, GetMoneyLabel, finish); break;
                case BATTLE_RESULT_GET_SOUL_COUNT_UP: Count(step, gain.total_get_soul, GetSoulLabel, finish); break;
                default: return false;
            }
            return true;
        });
    }

    public override void ExecuteSkip() => SkipSteps(until: BATTLE_RESULT_NEW_ITEM_GET);

    [Callable] public void OnClickOKButton() => OnFinishAllProduct();

    /// <summary>
    /// Despite its name this runs when the steps have ended, not on a tap of the OK button.
    /// </summary>
    public void OnFinishOKButtonProduct()
    {
        RewardListCover.SetActive(false);
        RewardListScrollView.UpdateBars();
    }

    protected override bool IsDue(BigBattleResultProductType step) => step != BATTLE_RESULT_NEW_ITEM_GET || enabledNewItem;
    protected override void OnStepsEnded() => OnFinishOKButtonProduct();

    /// <summary>
    /// The cast cuts off fractions while counting, so 99.7 on the way to 100 shows as 99.
    /// </summary>
    private static void Count(BattleResultProductDataController step, int amount, Label label, Action finish) =>
        step.SetupCountupProduct(amount, value => label.Text = $"{(int)value}", finish);
}
