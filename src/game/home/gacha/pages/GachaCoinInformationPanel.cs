using ONYR.Libraries.Purchase;

namespace ONYR.UI.Scenes.Myroom.Gacha;

/// <summary>The player's coins, with the way to the shop.</summary>
public sealed class GachaCoinInformationPanel : ComponentBase
{
    [Callable]
    public void OnClickPlusButton()
    {
        if (!PurchaseController.TellsOfMaintenance()) PurchaseController.Instance.OpenCoinShopWindow(null);
    }
}

/// <summary>What a screen hands to its draw buttons. They need nothing of it at present.</summary>
public sealed class GachaPurchaseWorkParameter
{
    public GachaCoinInformationPanel? CoinInfoPanel { get; init; }
}
