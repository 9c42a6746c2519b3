namespace ONYR.UI.Common.Base;

/// <summary>
/// Drives the production of a template, whatever kind it is. Each kind has a set-up of its own; what belongs to another kind does nothing.
/// </summary>
public partial class ProductionDataControllerBase : ComponentBase
{
    [Authored] public ProductionDataBase ProductData { get; set; } = null!;

    /// <summary>The production by its kind, once it was set up so.</summary>
    public ProductionTween? Tween { get; private set; }
    public ProductionTweenList? TweenList { get; private set; }
    public ProductionAnimator? Animator { get; private set; }
    public ProductionCountup? Countup { get; private set; }

    public virtual void Play() => ProductData.Play();
    public virtual void Skip() => ProductData.Skip();
    public virtual void Stop() => ProductData.Stop();

    public virtual void Release()
    {
        ProductData.Release();
        (Tween, TweenList, Animator, Countup) = (null, null, null, null);
    }

    public void SetupTweenListProduct(Action? onFinishAllPlay, int playNum = 0) =>
        On(TweenList = ProductData as ProductionTweenList, list => list.Setup(onFinishAllPlay, playNum));

    public Task SetupAnimatorProductAsync(string resourceName, Action? onFinish, string voiceDataName = "", bool isShader = false)
    {
        Animator = ProductData as ProductionAnimator;
        return Animator.Exists() ? Animator.SetupAsync(resourceName, onFinish, voiceDataName, isShader) : Task.Empty();
    }

    public void SetupCountupProduct(float fromValue, float toValue, Action? onFinish) =>
        On(Countup = ProductData as ProductionCountup, countup => countup.Setup(fromValue, toValue, onFinish));

    private static void On<T>(T? view, Action<T> call) where T : ProductionDataBase
    {
        if (view.Exists()) call(view);
    }
}
