namespace ONYR.UI.Scenes.BigBattleResult;

/// <summary>One part of the result. It plays the steps of its template one after the other, each when the one before has ended.</summary>
public abstract class BattleResultProductionBase : ProductionBase
{
    [Authored] protected List<BattleResultProductDataController> ProductionList { get; set; } = [];

    public Action<BattleResultProductionBase>? OnFinishProduction { get; set; }

    /// <summary>The place of the step that plays; past the last when all have ended.</summary>
    protected int PlayIndex { get; private set; }

    /// <summary>Makes all steps ready, before the first part plays.</summary>
    public abstract void ExecuteSetup(GetBigBattleResultResponseData resultData);

    public override void StartProduction() => PlayFrom(0);

    public virtual void Release()
    {
        foreach (var step in ProductionList) if (step.Exists()) step.Release();
    }

    public void OnFinishAllProduct() => OnFinishProduction?.Invoke(this);

    protected override void Destroyed() => Release();

    /// <summary>Steps that aren't due are passed over, also by a skip.</summary>
    protected virtual bool IsDue(BigBattleResultProductType step) => true;
    protected virtual void OnStepsEnded() => OnFinishAllProduct();

    /// <summary>
    /// Hands each step to <paramref name="setup"/> with what its end calls. Those that it doesn't know are lists of tweens.
    /// </summary>
    protected void SetupSteps(Func<BattleResultProductDataController, Action, bool> setup)
    {
        foreach (var (index, step) in ProductionList.Index())
        {
            if (!setup(step, Finish)) step.SetupTweenListProduct(Finish);

            void Finish()
            {
                if (index != PlayIndex) return;
                step.ShowEndOfCount();
                PlayFrom(index + 1);
            }
        }
    }

    /// <summary>Brings the steps to their end at once, up to the first of the given kind that is due, which then plays.</summary>
    protected void SkipSteps(BigBattleResultProductType? until = null)
    {
        var from = PlayIndex;
        var stop = ProductionList.FindIndex(step => step.ProductType == until && IsDue(step.ProductType));
        if (stop == from) return;
        if (stop < from) stop = ProductionList.Count;
        PlayIndex = -1;
        foreach (var step in ProductionList.Take(from..stop).Where(step => IsDue(step.ProductType))) step.Skip();
        PlayFrom(stop);
    }

    private void PlayFrom(int index)
    {
        while (index < ProductionList.Count && !IsDue(ProductionList[index].ProductType)) index++;
        PlayIndex = index;
        if (index < ProductionList.Count) ProductionList[index].Play();
        else OnStepsEnded();
    }
}
