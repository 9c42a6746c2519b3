/*
 * Adds overloads that pass their work on: two floats become a vector, and rounding goes to the
 * number's extension method.
 */
using Plovak.Brova.Client.Extensions.Core;

public static partial class MathHelper
{
    public static float GetRotateFromAngle(float x, float y) => GetRotateFromAngle(new Vector2(x, y));

    /// <summary>Cuts towards zero after that many decimals.</summary>
    public static double ToRoundDown(double value, int digits) => value.ToRoundDown(digits);

    public static float ToRoundDown(float value, int digits) => value.ToRoundDown(digits);
}
