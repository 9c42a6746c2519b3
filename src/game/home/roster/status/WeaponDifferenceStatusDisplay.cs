namespace ONYR.UI.Scenes.Myroom.Weapon;

/// <summary>By how much another weapon's base values differ from those of the present one. At present only a gallery shows it.</summary>
public sealed partial class WeaponDifferenceStatusDisplay : ComponentBase
{
    public const string PLUS_SYMBOL_TEXT = "+", MINUS_SYMBOL_TEXT = "-";

    private ClientDeckData.BasicStatus? current;

    [Authored] public StatusLabel Labels { get; set; } = new();

    // The other way round than in the comparisons, where red is more.
    [Authored] private Colour PlusColor { get; set; } = new(0, 0, 1);
    [Authored] private Colour MinusColor { get; set; } = new(1, 0, 0);

    public void Setup(UserWeaponData? userWeapon, Player ownerPlayer) => current = BaseOf(userWeapon, ownerPlayer);

    /// <summary>The id 0 stands for no weapon.</summary>
    public void UpdateDifferenceStatus(int changeUserWeaponId, Player ownerPlayer)
    {
        if (current is null) return;
        var other = BaseOf(ownerPlayer.GetWeaponData(changeUserWeaponId), ownerPlayer);
        int[] steps = [other.Hp - current.Hp, other.Offense - current.Offense, other.Defense - current.Defense,
            other.Special - current.Special];
        foreach (var (index, step) in steps.Index())
            if (Labels[index] is Label label)
                (label.Text, label.Colour) = step < 0 ? ($"({MINUS_SYMBOL_TEXT}{-step})", MinusColor)
                    : ($"({PLUS_SYMBOL_TEXT}{step})", PlusColor);
    }

    private static ClientDeckData.BasicStatus BaseOf(UserWeaponData? weapon, Player owner) =>
        weapon is null ? new() : ((ClientWeaponData)Belongings<UserWeaponData>.Kind.ViewOf(weapon, owner)).BaseStatus;
}
