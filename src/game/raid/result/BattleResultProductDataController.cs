namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>One step of the result. A set-up does nothing when the step's production is of another kind.</summary>
public sealed class BattleResultProductDataController : ProductionDataControllerBase
{
    private Action<float>? showCount;
    private float countedTo;

    [Authored] public BigBattleResultProductType ProductType { get; private set; }

    /// <summary>A count from 0, whose value is shown in every frame.</summary>
    public void SetupCountupProduct(int toValue, Action<float> show, Action onFinish)
    {
        (showCount, countedTo) = (show, toValue);
        show(0);
        SetupCountupProduct(0, toValue, onFinish);
    }

    public void SetupMissionClearGradeListProduct(BigBattleResultMissionResultData[]? missions, Action onFinish) =>
        With<MissonClearGradeListProduction>(
            list => list.Setup([.. (missions ?? []).OrderBy(mission => mission.battle_field_number)], onFinish));

    public void SetupGradeProduct(int grade, Action onFinish) =>
        With<BigBattleGradeProduction>(production => production.Setup(grade, onFinish));

    public void SetupRewardItemListProduct(BigBattleResultRewardData[]? rewards, Action onFinish) =>
        With<BattleResultRewardItemListProduction>(list => list.Setup(rewards, onFinish));

    public void SetupNewItemGetProduct(List<MasterUnitData>? units, List<MasterWeaponData>? weapons, Action onFinish) =>
        With<NewItemGetProduction>(production => production.Setup(units, weapons, onFinish));

    public void SetupOtherRewardProduct(
        BigBattleResultRewardData[]? firstClear, BigBattleFirstMeetingRewardData? firstMeeting, Action onFinish) =>
        With<BattleResultOtherRewardProduction>(production => production.Setup(firstClear, firstMeeting, onFinish));

    public override void Play()
    {
        base.Play();
        StartRoutine(CallBackCallCoutUp(showCount));
    }

    public override void Skip()
    {
        base.Skip();
        // Its sound ends with the count, as it does without a skip. Other steps' sounds ring out.
        if (showCount is not null) ProductData.StopSE(ProductData.StartSEName);
        ShowEndOfCount();
    }

    /// <summary>Tells the count's value once a frame while it runs.</summary>
    public IEnumerator CallBackCallCoutUp(Action<float>? onUpdate)
    {
        while (onUpdate is not null && Countup.Exists() && Countup.IsPlaying)
        {
            onUpdate(Countup.NowValue);
            yield return null;
        }
    }

    public void ShowEndOfCount() => showCount?.Invoke(countedTo);

    private void With<T>(Action<T> setup) where T : ProductionDataBase
    {
        if (ProductData is T production) setup(production);
    }
}
