namespace ONYR.UI.Common;

/// <summary>One tween that brings something in, or another one that takes it out.</summary>
public sealed class ProductionTween : ProductionDataBase
{
    private Routine? playSERoutine;

    [Authored] public Tween? ProductInTween { get; set; }

    /// <summary>No template has one at present.</summary>
    [Authored] public Tween? ProductOutTween { get; set; }

    /// <summary>What the tweens move.</summary>
    [Authored] public SceneObject? TweenTarget { get; set; }
    [Authored] public bool IsForward { get; set; } = true;

    /// <summary>The one for the phase that it was set up for.</summary>
    public Tween? PlayTween { get; private set; }

    public void Setup(ProductType productType, Action? onFinishProduct)
    {
        if (ProductInTween.Exists()) ProductInTween.Enabled = false;
        if (ProductOutTween.Exists()) ProductOutTween.Enabled = false;
        OnFinishProduct = onFinishProduct;
        SwitchTweenData(productType);
        StopTween();
        if (PlayTween.Exists()) PlayTween.Finished.AddOnce(OnFinish);
    }

    public Tween? GetTweenFromProductType(ProductType productType) => productType switch
    {
        ProductType.START_PRODUCT => ProductInTween,
        ProductType.END_PRODUCT => ProductOutTween,
        _ => null,
    };

    /// <summary>Chooses a tween as it stands.</summary>
    public void SwitchTweenData(ProductType productType) => PlayTween = GetTweenFromProductType(productType);

    /// <summary>Puts the tween where its next play begins.</summary>
    internal void Rewind()
    {
        if (!PlayTween.Exists()) return;
        PlayTween.Play(IsForward);
        PlayTween.Stop();
    }

    internal void StopTween()
    {
        if (PlayTween.Exists()) PlayTween.Stop();
    }

    protected override void ExecutePlay()
    {
        if (!PlayTween.Exists()) return;
        PlayTween.Play(IsForward);
        if (PlayTween.Delay > 0) playSERoutine = StartRoutine(PlaySE(StartSEName, PlayTween.Delay));
        else PlaySE(StartSEName);
    }

    protected override void ExecuteSkip()
    {
        if (PlayTween.Exists()) PlayTween.Skip();
        ForgetSound();
    }

    protected override void ExecuteStop()
    {
        StopTween();
        ForgetSound();
    }

    private void ForgetSound()
    {
        playSERoutine?.Stop();
        playSERoutine = null;
    }
}
