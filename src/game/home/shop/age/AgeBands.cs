using static ONYR.UI.Scenes.Myroom.Shop.Const.CoinShopConst;

namespace ONYR.UI.Scenes.Myroom.Shop;

/// <summary>What a player of an age may spend in a month. The windows show it, and the server holds to it.</summary>
public static class AgeBands
{
    /// <summary>A birthday in the present month counts as not yet reached.</summary>
    public static int AgeOf(int birthYear, int birthMonth, DateTime now) => now.Year - birthYear - (birthMonth >= now.Month ? 1 : 0);

    /// <summary>None for adults, who have no cap.</summary>
    public static MasterPaymentAgeRangeData? BandOf(int age) => age >= ADULT_AGE ? null
        : MasterData.PaymentAgeRange?.Values.FirstOrDefault(band => band.min_age <= Math.Max(age, 0) && age <= band.max_age);

    public static string LowestText(MasterPaymentAgeRangeData band) => string.Format(AGE_RANGE_TEXT_MIN, band.max_age, band.cap);
    public static string MiddleText(MasterPaymentAgeRangeData band) =>
        string.Format(AGE_RANGE_TEXT_MID, band.min_age, band.max_age, band.cap);

    internal static void Show(Label lowest, Label middle, Label adult, string mark = "")
    {
        lowest.Text = mark + LowestText(MasterData.PaymentAgeRange[AgeAuthWindow.MIN_AGE_RANGE_INDEX]);
        middle.Text = mark + MiddleText(MasterData.PaymentAgeRange[AgeAuthWindow.MIDDLE_AGE_RANGE_INDEX]);
        adult.Text = mark + AGE_RANGE_TEXT_MAX;
    }
}
