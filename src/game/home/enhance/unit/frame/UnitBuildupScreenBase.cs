namespace ONYR.UI.Scenes.Myroom.Unit;

/// <summary>How a screen of unit enhancement is opened, and where its way back leads.</summary>
public class UnitBuildupScreenParameterBase : MyroomScreenParameter
{
    /// <summary>Needless when the screen before has the same picture behind it.</summary>
    public bool isLoadBgTexture { get; set; }
    public Type? goBackScreenType { get; set; }
    public ScreenParameterBase? goBackScreenParam { get; set; }

    /// <summary>False when no way back was given.</summary>
    public bool TryGoBack()
    {
        if (goBackScreenType is null || goBackScreenParam is null) return false;
        (goBackScreenParam.disableBackKey, goBackScreenParam.isPushHistory) = (true, false);
        NavigationHelper.GoToScreen(goBackScreenType, goBackScreenParam);
        return true;
    }
}

/// <summary>The ground, the music and the way back that the screens of unit enhancement share.</summary>
public abstract partial class UnitBuildupScreenBase : EnhanceScreenBase, IReturningScreen
{
    [Authored] private InfomationSwitchAnimationController? AnimationCtrl { get; set; }

    public static IEnumerator WaitLoadingAsync()
    {
        while (LoadingWindow.Instance!.IsActive) yield return null;
    }

    public abstract void OnClickReturnButton();

    protected abstract Task? Setup(UnitBuildupScreenParameterBase parameter);

    protected abstract void Release();

    protected virtual void SetupAnimation()
    {
        if (!AnimationCtrl.Exists()) return;
        AnimationCtrl.Setup(null);
        AnimationCtrl.ResetAnimation(isObjectInActive: true);
    }

    protected virtual void StartAnimation(bool isWait)
    {
        if (AnimationCtrl.Exists()) AnimationCtrl.StartAnimation(isWait);
    }

    /// <summary>A screen that comes back after a story has no parameter, and takes the one that it left.</summary>
    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        var own = (UnitBuildupScreenParameterBase)UserData.GetUseScreenParameter(parameter, isUpdateCache: true)!;
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.UnitBuildup());
        return Lifecycle.Chain(base.OnScreenActive(own), new Task(Load(own)));
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter)
    {
        Release();
        return base.OnScreenInactive(parameter);
    }

    protected override Task? OnScreenFrameIn(ScreenParameter? parameter)
    {
        SetupAnimation();
        return base.OnScreenFrameIn(parameter);
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        StartRoutine(Animate());
        return base.OnScreenFrameInEnd(parameter);

        IEnumerator Animate()
        {
            yield return WaitLoadingAsync();
            StartAnimation(parameter is ScreenParameterBase { isEnableFade: true });
        }
    }

    protected override bool OnBackKey()
    {
        OnClickReturnButton();
        return false;
    }

    private IEnumerator Load(UnitBuildupScreenParameterBase parameter)
    {
        if (parameter.isLoadBgTexture)
            yield return MyroomUI.LoadBgTextureAsync(ImageResourceSetting.Unit.GetUnitBuildupMenuBackGroundTextureName());
        // The parameter also serves for coming back, maybe from a screen with another picture.
        parameter.isLoadBgTexture = true;
        yield return Wait.For(Enhancement.FetchMaterials());
        if (Setup(parameter) is { } setup) yield return setup.OrFail();
    }
}
