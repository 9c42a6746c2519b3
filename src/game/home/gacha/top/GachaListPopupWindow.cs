namespace ONYR.UI.Scenes.Myroom.Gacha;

public sealed class GachaListPopupWindowParameter : WindowParameterBase
{
    public GetGachaBannerListResponseData.GachaAppealData[] appealArray { get; set; } = [];

    /// <summary>Gets the kind and the id of what the touched banner leads to.</summary>
    public Action<int, int>? onClosePopup { get; set; }
}

/// <summary>The banners of what is on offer.</summary>
public sealed class GachaListPopupWindow : WindowBase
{
    [Authored] private GachaListPopupWindowController WindowCtrl { get; set; } = null!;

    protected override Task? OnWindowActive(WindowParameter? parameter)
    {
        WindowCtrl.Setup((GachaListPopupWindowParameter)parameter!);
        return null;
    }

    protected override Task? OnWindowInactive(WindowParameter? parameter)
    {
        WindowCtrl.Release();
        return null;
    }
}
