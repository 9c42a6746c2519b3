/*
 * Counts and splits the decimal digits of whole numbers, cuts fractions and keeps numbers within
 * limits. DigitsArray takes its length from Digits, so a change to what Digits returns changes the
 * array too.
 */
namespace Plovak.Brova.Client.Extensions.Core;

public static class MathExtensions
{
    private const int MostDigits = 9;

    /// <summary>1 to 9, also 1 for negative values; 0 for values of ten digits.</summary>
    public static int Digits(this int value)
    {
        // The limit grows through 9, 99, 999: 305 is above the first two and gives 3.
        var largest = 9;
        for (var digits = 1; digits <= MostDigits; digits++, largest = largest * 10 + 9)
            if (value <= largest) return digits;
        return 0;
    }

    /// <summary>305 gives 3, 0, 5.</summary>
    public static int[] DigitsArray(this int value)
    {
        var digits = new int[value.Digits()];
        // Fills from the back, as the remainder is the last digit: 305 puts down 5, then 0, then
        // 3.
        for (var i = digits.Length - 1; i >= 0; i--, value /= 10) digits[i] = value % 10;
        return digits;
    }

    /// <summary>Cuts towards zero after that many decimals.</summary>
    public static double ToRoundDown(this double value, int iDigits)
    {
        // 12.349 with 2 decimals becomes 1234.9, is cut to 1234 and gives 12.34.
        var shift = Math.Pow(10, iDigits);
        return Math.Truncate(value * shift) / shift;
    }

    /// <summary>
    /// The cast to double picks the overload above; without it the method would call itself.
    /// </summary>
    public static float ToRoundDown(this float value, int iDigits) => (float)ToRoundDown((double)value, iDigits);

    /// <summary>
    /// The lower limit is tested first, and limits in the wrong order don't throw.
    /// </summary>
    public static int Clamp(this int value, int minValue, int maxValue) =>
        value < minValue ? minValue : value > maxValue ? maxValue : value;
    public static long Clamp(this long value, long minValue, long maxValue) =>
        value < minValue ? minValue : value > maxValue ? maxValue : value;
    public static float Clamp(this float value, float minValue, float maxValue) =>
        value < minValue ? minValue : value > maxValue ? maxValue : value;
}
