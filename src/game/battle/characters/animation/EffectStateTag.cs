namespace ONYR.UI.Utility.Battle;

/// <summary>The states of an effect's animator: playing, and over.</summary>
public static class EffectStateTag
{
    public const string Active = "Active", InActive = "InActive";
}
