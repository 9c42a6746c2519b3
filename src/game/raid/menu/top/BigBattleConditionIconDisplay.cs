/*
 * Shows one of an area's bonuses at a time, with its mark, background and remaining time, and
 * moves on to the next if they differ in icon. Setup stores the conditions and draws the current
 * one; the owner then calls StartFlashAnimation and StopFlashAnimation. The routine advances
 * currentConditionIndex while the icon is away, and SetupConditionData draws what the index points
 * at. Frame renews the time and hides the icon once it has run out.
 */
using Names = ONYR.Config.ImageResourceSetting.BigBattle.BigBattleAreaSelect;

namespace ONYR.UI.Scenes.Myroom.BigBattleMenu;

/// <summary>An area's running bonuses on one icon. Bonuses of several kinds take turns.</summary>
public sealed class BigBattleConditionIconDisplay : ComponentBase
{
    /// <summary>
    /// The numbers are compared with condition_type from the master table, so they must keep their
    /// values.
    /// </summary>
    public enum ConditionType { EXPERIENCE_POINT = 1, REWARD_DROP_PROBABILITY = 2, REWARD_DROP_AMOUNT = 3 }

    /// <summary>
    /// Amount bonuses are split by goods, so one for souls and one for money count as two icons.
    /// </summary>
    public enum ConditionIcon { EXPERIENCE_POINT, REWARD_DROP_PROBABILITY, REWARD_DROP_AMOUNT_SOUL, REWARD_DROP_AMOUNT_MONEY, NUM }

    /// <summary>
    /// Seconds that a bonus stays before the icon is taken away for the next.
    /// </summary>
    public const float FLASH_INTEVAL_TIME = 3;

    private readonly MinuteCountdown countdown = new();
    private UserBigBattleStageConditionData[] conditionArray = [];
    /// <summary>
    /// Setup keeps it while it is in range, so a refresh goes on from the same place.
    /// </summary>
    private int currentConditionIndex;
    private bool isConditionIconFlashAnimation, isLargeTexture;
    private Routine? flashAnimationRoutine;

    [Authored] private SceneObject ConditionsIcon { get; set; } = null!;

    /// <summary>Takes the icon away before it changes, and brings it back.</summary>
    [Authored] private Tween ConditionIconFlashAnimation { get; set; } = null!;
    [Authored] private Label ConditionsRemainingTimeLabel { get; set; } = null!;

    /// <summary>One mark for each <see cref="ConditionType"/>, in its order.</summary>
    [Authored] private SceneObject[] KindMarks { get; set; } = [];
    [Authored] private Sprite DropAmountUpSprite { get; set; } = null!;
    [Authored] private Sprite IconBgSprite { get; set; } = null!;

    public bool ConditionIconActiveSetter { set => ConditionsIcon.SetActive(value); }

    public void Setup(TopResponseData.UserBigBattleAreaData areaData, bool isLarge)
    {
        // The routine reads conditionArray, so it must stop before the array is replaced; an empty
        // one would make its remainder divide by zero.
        StopFlashAnimation();
        conditionArray = areaData.area_status == (int)BigBattleMenuConst.Status.LOCKED ? [] : areaData.big_battle_stage_condition ?? [];
        // Counts different icons, not conditions: two experience bonuses give 1 and no turns,
        // while experience and souls give 2. Conditions without an icon are left out of the count.
        isConditionIconFlashAnimation = conditionArray.Select(IconOf).OfType<ConditionIcon>().Distinct().Count() > 1;
        // An index of 2 from a list of three goes back to 0 when only two are left.
        if (currentConditionIndex >= conditionArray.Length) currentConditionIndex = 0;
        isLargeTexture = isLarge;
        ConditionIconActiveSetter = conditionArray.Length > 0;
        if (conditionArray.Length > 0) SetupConditionData();
    }

    public void StartFlashAnimation()
    {
        // Without this, a second call would leave two routines running that both advance the
        // index.
        StopFlashAnimation();
        if (isConditionIconFlashAnimation && SceneObject.ActiveInHierarchy) flashAnimationRoutine = StartRoutine(TakeTurns());
    }

    public void StopFlashAnimation()
    {
        flashAnimationRoutine?.Stop();
        // Stopping the routine does not end a tween in progress. It is switched off and set to its
        // start, or the icon could stay half hidden.
        ConditionIconFlashAnimation.Enabled = false;
        ConditionIconFlashAnimation.Sample(0);
    }

    protected override void Frame()
    {
        // Show writes the time into the label and also tells whether the icon may stay.
        if (conditionArray.Length > 0 && !countdown.Show(ConditionsRemainingTimeLabel)) ConditionIconActiveSetter = false;
    }

    private static ConditionIcon? IconOf(UserBigBattleStageConditionData condition)
    {
        // A missing row gives null for the type, which matches no named case below and so yields
        // no icon.
        var row = MasterData.BigBattleCondition.Get(condition.big_battle_condition_id);
        return ((ConditionType?)row?.condition_type, MasterData.GetGoodsTypeDefine(row?.target_type ?? 0)?.Kind) switch
        {
            (ConditionType.EXPERIENCE_POINT, _) => ConditionIcon.EXPERIENCE_POINT,
            (ConditionType.REWARD_DROP_PROBABILITY, _) => ConditionIcon.REWARD_DROP_PROBABILITY,
            (ConditionType.REWARD_DROP_AMOUNT, GoodsTypeKind.SOUL) => ConditionIcon.REWARD_DROP_AMOUNT_SOUL,
            (ConditionType.REWARD_DROP_AMOUNT, GoodsTypeKind.MONEY) => ConditionIcon.REWARD_DROP_AMOUNT_MONEY,
            _ => null,
        };
    }

    private void SetupConditionData()
    {
        // Needs a filled array and an index in range. Setup checks the length first, and the
        // routine wraps the index.
        var condition = conditionArray[currentConditionIndex];
        var row = MasterData.BigBattleCondition[condition.big_battle_condition_id];
        countdown.Start(condition.remaining_time);
        ConditionIconActiveSetter = countdown.Show(ConditionsRemainingTimeLabel);
        // Types count from 1 and marks from 0, so type 2 shows KindMarks[1] and hides the others.
        for (var i = 0; i < KindMarks.Length; i++) KindMarks[i].SetActive(i + 1 == row.condition_type);
        IconBgSprite.SetSpriteName((ConditionType)row.condition_type switch
        {
            ConditionType.EXPERIENCE_POINT => Names.GetExperienceRewardUpName(isLargeTexture),
            ConditionType.REWARD_DROP_PROBABILITY => Names.GetDropProbabilityName(isLargeTexture),
            _ => Names.GetDropAmountName(isLargeTexture),
        });
        DropAmountUpSprite.SetSpriteName(Names.GetTypeDropAmountUpName(row.target_type));
    }

    private IEnumerator TakeTurns()
    {
        // Runs until StopFlashAnimation stops it from outside.
        while (true)
        {
            yield return Wait.Seconds(FLASH_INTEVAL_TIME);
            ConditionIconFlashAnimation.PlayForward();
            while (ConditionIconFlashAnimation.IsActiveAndEnabled) yield return null;
            // Changed only after the forward tween has ended, so the switch is not seen. With
            // three conditions the index runs 0, 1, 2, 0.
            currentConditionIndex = (currentConditionIndex + 1) % conditionArray.Length;
            SetupConditionData();
            ConditionIconFlashAnimation.PlayReverse();
            while (ConditionIconFlashAnimation.IsActiveAndEnabled) yield return null;
        }
    }
}
