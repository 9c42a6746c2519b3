namespace ONYR.UI.Common.AppDataUpdate;

/// <summary>Fades one thing after the other in or out. What is hidden takes no part.</summary>
public sealed partial class FirstScenarioSwitchProduction : ComponentBase
{
    /// <summary>When a fade begins: at a part of the one before it, and some time later.</summary>
    public sealed class ProductionSetting
    {
        [Authored] public float RelativeStartTime { get; set; }
        [Authored] public float DelayTime { get; set; }
        [Authored] public Tween Tweener { get; set; } = null!;
    }

    private readonly List<ProductionSetting> frameInProductionList = [], frameOutProductionList = [];

    [Authored] public ProductionSetting[] DefaultFrameInSettings { get; set; } = [];
    [Authored] public ProductionSetting[] DefaultFrameOutSettings { get; set; } = [];
    public int FrameOutProductionCount => frameOutProductionList.Count;

    /// <summary>Begins anew with the window's own fades.</summary>
    public void Setup()
    {
        Release();
        frameInProductionList.AddRange(DefaultFrameInSettings);
        frameOutProductionList.AddRange(DefaultFrameOutSettings);
    }

    // An index beyond the end appends; a negative one adds nothing.
    public void AddToFrameInProduction(ProductionSetting setting, int index) => Add(frameInProductionList, setting, index);
    public void AddToFrameOutProduction(ProductionSetting setting, int index) => Add(frameOutProductionList, setting, index);

    private static void Add(List<ProductionSetting> steps, ProductionSetting setting, int index)
    {
        if (index >= 0) steps.Insert(Math.Min(index, steps.Count), setting);
    }

    /// <summary>Ends when all have faded.</summary>
    public IEnumerator PlayProduction(bool isFrameIn)
    {
        var steps = (isFrameIn ? frameInProductionList : frameOutProductionList)
            .FindAll(step => step.Tweener.SceneObject.ActiveInHierarchy);
        foreach (var step in steps) step.Tweener.Sample(step.Tweener.Factor = isFrameIn ? 0 : 1);
        ProductionSetting? current = null;
        foreach (var step in steps)
        {
            while (current is not null && step.RelativeStartTime > 0 && DoneBy(current) < step.RelativeStartTime) yield return null;
            if (current is not null && step.DelayTime > 0) yield return Wait.Seconds(step.DelayTime);
            step.Tweener.Play(isFrameIn);
            current = step;
        }
        while (steps.Exists(step => DoneBy(step) < 1)) yield return null;

        float DoneBy(ProductionSetting step) => isFrameIn ? step.Tweener.Factor : 1 - step.Tweener.Factor;
    }

    public void Release()
    {
        frameInProductionList.Clear();
        frameOutProductionList.Clear();
    }
}
