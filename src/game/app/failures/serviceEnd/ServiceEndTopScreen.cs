namespace ONYR.UI.Common.ServiceEnd;

/// <summary>Stands in for the title when the service has ended. All it does is to show the notice.</summary>
public sealed class ServiceEndTopScreen : ScreenBase
{
    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        CommonManager.Instance.AppSequence = ApplicationSequence.AFTER_START_UP;
        OnyrSound.Instance.PlayBGM(SoundResourceSetting.BGM.OutGame.Title());
        CommonUI.ResetAllCommonUI(isInvalidateTransition: false);
        return null;
    }

    protected override Task? OnScreenFrameInEnd(ScreenParameter? parameter)
    {
        NavigationHelper.GoToWindow<ServiceEndWindow>();
        return null;
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter) => null;

    protected override bool OnBackKey() => false;
}
