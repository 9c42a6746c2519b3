using Plovak.Brova.Client.Extensions.Core;

public static partial class MathHelper
{
    /// <summary>Cuts towards zero after that many decimals.</summary>
    public static double ToRoundDown(double value, int digits) => value.ToRoundDown(digits);

    public static float ToRoundDown(float value, int digits) => value.ToRoundDown(digits);
}
