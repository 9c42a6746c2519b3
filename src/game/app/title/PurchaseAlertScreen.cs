namespace ONYR.UI.Title;

/// <summary>Tells before the title that the game sells things, while the start's content is fetched.</summary>
public sealed class PurchaseAlertScreen : ScreenBase
{
    [Authored] public PurchaseAlertController? Controller { get; set; }

    protected override Task? OnScreenActive(ScreenParameter? parameter)
    {
        if (!Controller.Exists()) Controller = GetComponent<PurchaseAlertController>();
        return Controller!.Setup();
    }

    protected override Task? OnScreenInactive(ScreenParameter? parameter) => null;
}
