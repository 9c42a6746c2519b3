/*
 * Lets callers test a point against a range without an indicator.
 */
namespace ONYR.UI.Utility.Battle.Indicator;

public partial class IndicatorController
{
    public static bool IsInRange(Vector2 point, ViewportRangeDefine range) => range.Contains(point);
}
