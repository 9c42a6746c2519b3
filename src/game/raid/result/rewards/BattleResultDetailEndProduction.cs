/*
 * Runs the closing part of the raid result as a step with reward windows, followed by up to two
 * dialogs. ExecuteSetup takes what the dialogs need from the response and keeps it in two fields.
 * OnStepsEnded then starts TellTheRest, which shows the dialogs one after the other and reports
 * the finish last.
 */
namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>The last part of the result: rewards for firsts, then word of what went to the present box and of a new story.</summary>
public sealed class BattleResultDetailEndProduction : BattleResultProductionBase
{
    private const string OverLimitText = "所持上限を超えた報酬は\n\nプレゼントボックスに送られました", StoryTitle = "物語　開放";
    private const string StoryText = "\n[271A0A]{0}\n\nを閲覧できるようになりました！[-]\n\n\n\n[FF3D3D]※物語は辞典から読むことができます[-]";

    private bool isDisplayOverPossesionNumPopup;
    private string? releasedStory;

    /// <summary>Whether the rewards exceed what the player can hold, by what the client knows.</summary>
    public static bool CheckItemPossessionData(BigBattleResultRewardData[] rewards)
    {
        var player = UserData.Player;
        // Rewards of an unknown type fall under the null key, and a kind that was not won gives an
        // empty group, so the queries below need no checks.
        var won = rewards.ToLookup(reward => MasterData.GetGoodsTypeDefine(reward.goods_type_id)?.Kind);
        var weapons = won[GoodsTypeKind.WEAPON].Sum(reward => reward.amount);
        // Holding 98 weapons and winning 3 makes 101, which exceeds 100 slots. If the weapon list
        // or the rank's row is null, the comparison is false.
        return (weapons > 0 && player.WeaponDataList?.Count + weapons > MasterData.GetUserGrowFromRank(player.Status!.rank)?.weapon_slot)
            || won[GoodsTypeKind.MATERIAL_ITEM].Any(reward =>
                (player.GetMaterialItem(reward.goods_id)?.amount ?? 0) + reward.amount > OnyrConst.MaxValue!.goods!.material_item);
    }

    public override void ExecuteSetup(GetBigBattleResultResponseData resultData)
    {
        SetupSteps((step, finish) =>
        {
            if (step.ProductType != BigBattleResultProductType.BATTLE_RESULT_OTHER_REWARD) return false;
            step.SetupOtherRewardProduct(resultData.big_battle_stage_first_clear_reward_data, resultData.first_meeting_reward_data, finish);
            return true;
        });
        isDisplayOverPossesionNumPopup = CheckItemPossessionData(resultData.reward_data ?? []);
        // Stays null when no story has the released ID, and TellTheRest then leaves out both sound
        // and dialog.
        releasedStory = MasterData.BigBattleStory.Values.FirstOrDefault(
            row => row.big_battle_story_id == resultData.release_big_battle_story_id) is { } story
            ? $"{MasterData.BigBattleArea[story.big_battle_area_id].name} {story.name}" : null;
    }

    protected override void OnStepsEnded() => StartRoutine(TellTheRest());

    private IEnumerator TellTheRest()
    {
        if (isDisplayOverPossesionNumPopup) yield return Dialogs.TellAsync(OverLimitText, parent: SceneObject);
        if (releasedStory is not null)
        {
            OnyrSound.Instance.PlaySE(OutGameSEKind.STORY_UNLOCK);
            yield return Dialogs.TellAsync(string.Format(StoryText, releasedStory), parent: SceneObject, title: StoryTitle);
        }
        OnFinishAllProduct();
    }
}
