using ONYR.UI.Common.ServiceEnd;

namespace ONYR.UI.Title;

/// <summary>The first scene that players see, and the one to which failures lead back.</summary>
public sealed class TitleScene : SceneBase
{
    /// <summary>Where the scene's screens and windows come from.</summary>
    [Authored] public NavigationLoadSetting[] LoadSettings { get; set; } = [];

    protected override Task? OnSceneActive(SceneParameter? parameter)
    {
        foreach (var setting in LoadSettings) NavigationHelper.AddLoadSetting(setting);
        CommonUI.ResetAllCommonUI(isInvalidateTransition: false);
        var plain = new ScreenParameterBase { isEnableLoading = false };
        if (WebApiSettings.IsServiceEnd) return NavigationHelper.GoToScreenAsync<ServiceEndTopScreen>(plain);
        return parameter is TitleSceneParameter { isSkipPurchaseAlert: true }
            ? NavigationHelper.GoToScreenAsync<TitleTopScreen>(plain)
            : NavigationHelper.GoToScreenAsync<PurchaseAlertScreen>(plain);
    }

    protected override Task? OnSceneInactive(SceneParameter? parameter)
    {
        foreach (var setting in LoadSettings) NavigationHelper.RemoveLoadSetting(setting);
        return null;
    }
}

public sealed class TitleSceneParameter : SceneParameterBase
{
    /// <summary>Leads straight to the title, without the notice. Nobody sets it at present.</summary>
    public bool isSkipPurchaseAlert { get; set; }
}
