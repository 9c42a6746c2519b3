/*
 * Writes the totals that Acquisitions holds at the moment of the call into the labels. It doesn't
 * follow later changes, so Setup has to run again to show them.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>Shows what has been picked up in this battle so far.</summary>
public sealed class DropItemInformationUIController : ComponentBase
{
    [Authored] private Label? NormalProductLabel { get; set; }
    [Authored] private Label? RareProductLabel { get; set; }
    [Authored] private Label? MoneyLabel { get; set; }
    [Authored] private Label? SoulLabel { get; set; }

    public void Setup()
    {
        NormalProductLabel.Write($"× {Acquisitions.NormalProductCount}");
        RareProductLabel.Write($"× {Acquisitions.RareProductCount}");
        MoneyLabel.Write($"{Acquisitions.Money}");
        SoulLabel.Write($"{Acquisitions.Soul}");
    }
}
