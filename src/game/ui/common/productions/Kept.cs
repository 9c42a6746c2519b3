/*
 * Sets up the template's production as a tween or an animation and passes later calls on to it. A
 * set-up casts ProductData to its kind and keeps the result in a property; the other calls go
 * through that property, so they do nothing before the set-up or after Release.
 */
namespace ONYR.UI.Common.Base;

public partial class ProductionDataControllerBase
{
    public void SetupTweenProduct(ProductType productType, Action? onFinishProduct) =>
        On(Tween = ProductData as ProductionTween, tween => tween.Setup(productType, onFinishProduct));

    /// <summary>
    /// Besides a missing set-up, a phase other than START_PRODUCT and END_PRODUCT also gives null.
    /// </summary>
    public Tween? GetTweenFromProductType(ProductType productType) => Tween.Exists() ? Tween.GetTweenFromProductType(productType) : null;
    public void AllPlayReset() => On(TweenList, list => list.ResetAllPlay());

    public void SetupAnimatorProduct(string resourceName, Action? onFinish, string voiceDataName = "", bool isShader = false) =>
        On(Animator = ProductData as ProductionAnimator, animator => animator.Setup(resourceName, onFinish, voiceDataName, isShader));

    public void PlayAnimatorProduct(int loopCount) => On(Animator, animator => animator.LoopPlay(loopCount));
    public void ResetAndStopAnimatorProduct() => On(Animator, animator => animator.ResetAndStop());
    public void SetAnimatorProductActive(bool isActive) => On(Animator, animator => animator.SetAnimatorProductActive(isActive));
    public void SetCountupProductFromTo(float fromValue, float toValue) => On(Countup, countup => countup.SetFromTo(fromValue, toValue));
}
