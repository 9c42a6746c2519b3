namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>The player's money, and beside it a cost in a colour that says whether it can be paid.</summary>
public sealed partial class MoneyDisplay : ComponentBase
{
    [Authored] private Label? MoneyLabel { get; set; }
    [Authored] private Label? ComparisonMoneyLabel { get; set; }

    /// <summary>The colours of a cost that equals the player's money, that is more, and that is less.</summary>
    [Authored] private Colour DefaultColor { get; set; } = Colour.White;
    [Authored] private Colour ManyColor { get; set; } = Colour.White;
    [Authored] private Colour FewColor { get; set; } = Colour.White;

    public static int GetDifferenceMoney(int comparisonMoney) => comparisonMoney - UserData.Player.Status!.money;

    public void UpdateMoneyDysplay()
    {
        if (MoneyLabel.Exists()) MoneyLabel.SetMoneyAmount(UserData.Player.Status!.money);
    }

    public void UpdateComparisonMoney(int comparisonMoney)
    {
        if (!ComparisonMoneyLabel.Exists()) return;
        ComparisonMoneyLabel.SetMoneyAmount(comparisonMoney);
        ComparisonMoneyLabel.Colour = GetDifferenceMoney(comparisonMoney) switch { > 0 => ManyColor, < 0 => FewColor, _ => DefaultColor };
    }

    public void Show(Cost cost)
    {
        UpdateMoneyDysplay();
        UpdateComparisonMoney(cost.Money);
    }
}
