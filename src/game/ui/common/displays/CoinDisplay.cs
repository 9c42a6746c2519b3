/*
 * Mirrors the player's coin data in two labels by polling: showing the display can fill them, and
 * after that a frame redraws them once the total differs from the one last taken.
 */
namespace ONYR.UI.Common;

/// <summary>Shows how many coins the player has, and how many of them were bought.</summary>
public sealed class CoinDisplay : ComponentBase
{
    /// <summary>
    /// The total last taken from the player's data. SetCoinLabel leaves it alone, so numbers
    /// written directly stay until the data's total departs from it.
    /// </summary>
    private int totalCoinAmount;

    [Authored] public Label? TotalCoinLabel { get; set; }
    [Authored] public Label? PaidCoinLabel { get; set; }

    /// <summary>Shows them whenever the display appears.</summary>
    [Authored] public bool IsAutoSetCoinAmountData { get; set; } = true;

    private static UserCoinAmountData? Coins => UserData.Player?.Status?.coin_data;

    public void SetCoinAmountData()
    {
        // Without a logged player status the labels keep their text.
        if (Coins is not { } coins) return;
        totalCoinAmount = coins.Amount;
        SetCoinLabel(totalCoinAmount, coins.payment);
    }

    public void SetCoinLabel(int totalCoin, int paidCoin)
    {
        TotalCoinLabel.Write($"{totalCoin}");
        PaidCoinLabel.Write($"{paidCoin}");
    }

    protected override void OnEnabled()
    {
        if (IsAutoSetCoinAmountData) SetCoinAmountData();
    }

    protected override void Frame()
    {
        if (Coins is { } coins && coins.Amount != totalCoinAmount) SetCoinAmountData();
    }
}
