namespace ONYR.UI.Utility.Battle;

/// <summary>The tags of the states of characters. Animators compare states by name, so a tag is its name.</summary>
public static class ActionStateTag
{
    public const string Wait = "Wait", Move = "Move", Avoidance = "Avoidance", Damage = "Damage", Stuned = "Stuned";
    public const string Dead = "Dead", Angry = "Angry", Attack = "Attack", Ream = "Ream", Panned = "Panned";
    public const string PanCompleted = "PanCompleted", Flick = "Flick", FlickDown = "FlickDown", FlickUp = "FlickUp";
    public const string LongPressed = "LongPressed", LongPressCompleted = "LongPressCompleted", MyTapped = "MyTapped";
    public const string Mysterious = "Mysterious", MysteriousEnd = "MysteriousEnd", IconTap = "IconTap", IconTapEnd = "IconTapEnd";
}
