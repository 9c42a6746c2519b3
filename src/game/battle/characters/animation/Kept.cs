namespace ONYR.UI.Utility.Battle;

public static partial class BattleObjectAngle
{
    public static BattleObjectAngleType GetAngleTypeFromID(string id) =>
        (BattleObjectAngleType)Math.Max(0, Array.LastIndexOf(ids, id, ids.Length - 1, ids.Length - 1));
}

/// <summary>The tags of the states of characters. Animators compare states by name, so a tag is its name.</summary>
public static class ActionStateTag
{
    public const string Wait = "Wait", Move = "Move", Avoidance = "Avoidance", Damage = "Damage", Stuned = "Stuned";
    public const string Dead = "Dead", Angry = "Angry", Attack = "Attack", Ream = "Ream", Panned = "Panned";
    public const string PanCompleted = "PanCompleted", Flick = "Flick", FlickDown = "FlickDown", FlickUp = "FlickUp";
    public const string LongPressed = "LongPressed", LongPressCompleted = "LongPressCompleted", MyTapped = "MyTapped";
    public const string Mysterious = "Mysterious", MysteriousEnd = "MysteriousEnd", IconTap = "IconTap", IconTapEnd = "IconTapEnd";
}

/// <summary>The states of an effect's animator: playing, and over.</summary>
public static class EffectStateTag
{
    public const string Active = "Active", InActive = "InActive";
}
