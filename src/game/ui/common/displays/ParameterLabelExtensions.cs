/*
 * Each writer passes its amount through the clamp of its own currency before the text is made, so
 * a label shows a number from 0 to that currency's limit. The overloads for fractions hand over to
 * the whole-number ones.
 */
namespace ONYR.UI.Common;

/// <summary>Writes what a player owns into labels, never more than the game lets them own.</summary>
public static partial class ParameterLabelExtensions
{
    /// <summary>
    /// Reads the limit anew on each call; the goods limits must be there by then, or it throws.
    /// </summary>
    public static int ClampCoinAmount(int amount) => Clamp(amount, OnyrConst.MaxValue.goods!.coin);
    public static int ClampSoulAmount(int amount) => Clamp(amount, OnyrConst.MaxValue.goods!.soul);
    public static int ClampMoneyAmount(int amount) => Clamp(amount, OnyrConst.MaxValue.goods!.money);

    public static void SetCoinAmount(this Label self, int amount) => self.Text = $"{ClampCoinAmount(amount)}";
    public static void SetSoulAmount(this Label self, int amount) => self.Text = $"{ClampSoulAmount(amount)}";
    public static void SetMoneyAmount(this Label self, int amount) => self.Text = $"{ClampMoneyAmount(amount)}";

    /// <summary>
    /// The cast cuts the fraction off before clamping: 99.9 shows as 99.
    /// </summary>
    public static void SetCoinAmount(this Label self, double amount) => self.SetCoinAmount((int)amount);
    public static void SetSoulAmount(this Label self, double amount) => self.SetSoulAmount((int)amount);
    public static void SetMoneyAmount(this Label self, double amount) => self.SetMoneyAmount((int)amount);

    /// <summary>The format's {0} is the amount.</summary>
    public static void SetCoinAmountFormat(this Label self, string format, int amount) =>
        self.Text = string.Format(format, ClampCoinAmount(amount));

    /// <summary>
    /// Math.Clamp throws when its upper bound is below the lower, so a negative limit counts as 0.
    /// With a limit of 999, 1200 gives 999 and -5 gives 0.
    /// </summary>
    private static int Clamp(int amount, int most) => Math.Clamp(amount, 0, Math.Max(0, most));
}
