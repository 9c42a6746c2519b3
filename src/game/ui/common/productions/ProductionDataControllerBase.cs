namespace ONYR.UI.Common.Base;

/// <summary>
/// Drives the production of a template, whatever kind it is. Each kind has a set-up of its own; what belongs to another kind does nothing.
/// </summary>
public class ProductionDataControllerBase : ComponentBase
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

    public void SetupTweenProduct(ProductType productType, Action? onFinishProduct) =>
        On(Tween = ProductData as ProductionTween, tween => tween.Setup(productType, onFinishProduct));

    public Tween? GetTweenFromProductType(ProductType productType) => Tween.Exists() ? Tween.GetTweenFromProductType(productType) : null;

    public void SetupTweenListProduct(Action? onFinishAllPlay, int playNum = 0) =>
        On(TweenList = ProductData as ProductionTweenList, list => list.Setup(onFinishAllPlay, playNum));

    public void AllPlayReset() => On(TweenList, list => list.ResetAllPlay());

    public void SetupAnimatorProduct(string resourceName, Action? onFinish, string voiceDataName = "", bool isShader = false) =>
        On(Animator = ProductData as ProductionAnimator, animator => animator.Setup(resourceName, onFinish, voiceDataName, isShader));

    public Task SetupAnimatorProductAsync(string resourceName, Action? onFinish, string voiceDataName = "", bool isShader = false)
    {
        Animator = ProductData as ProductionAnimator;
        return Animator.Exists() ? Animator.SetupAsync(resourceName, onFinish, voiceDataName, isShader) : Task.Empty();
    }

    public void PlayAnimatorProduct(int loopCount) => On(Animator, animator => animator.LoopPlay(loopCount));
    public void ResetAndStopAnimatorProduct() => On(Animator, animator => animator.ResetAndStop());
    public void SetAnimatorProductActive(bool isActive) => On(Animator, animator => animator.SetAnimatorProductActive(isActive));

    public void SetupCountupProduct(float fromValue, float toValue, Action? onFinish) =>
        On(Countup = ProductData as ProductionCountup, countup => countup.Setup(fromValue, toValue, onFinish));

    public void SetCountupProductFromTo(float fromValue, float toValue) => On(Countup, countup => countup.SetFromTo(fromValue, toValue));

    private static void On<T>(T? view, Action<T> call) where T : ProductionDataBase
    {
        if (view.Exists()) call(view);
    }
}
