namespace ONYR.UI.Utility.Battle;

/// <summary>Limits of shots that seek their targets.</summary>
public static class OccurObjectConst
{
    public const int ALL_TARGETING_NUM_MAX = 10;

    /// <summary>How far ahead a shot starts that should start at a target and has none.</summary>
    public const float DEFAULT_TARGETING_SHOT_DISTANCE = 2;
}
