/*
 * Holds the text by which code addresses an animator's parameters, so a constant must match the
 * parameter's name exactly, case included. Several texts, such as Flick, also occur in
 * ActionStateTag, but there they name states.
 */
namespace ONYR.UI.Utility.Battle;

/// <summary>The names of the parameters of the characters' animators. Some stand here twice, and some no animator has today.</summary>
public static class ActionTrigger
{
    /// <summary>
    /// DAMAGE and DEAD hold the same text as Damage and Dead below, so either spelling reaches the
    /// same parameter; change both together.
    /// </summary>
    public const string DAMAGE = "Damage", DEAD = "Dead", REVIVAL = "Revival", ATTACK = "Attack", MYSTERY_ATTACK = "MysteryAttack";
    public const string DOWN = "Down", DIZZY_START = "DizzyStart", DIZZY_END = "DizzyEnd", GUARD = "Guard";

    public const string Move = "Move", Damage = "Damage", Flinch = "Flinch", Stun = "Stun", Angry = "Angry";
    public const string Dead = "Dead", UpDown = "UpDown", Faint = "Faint", FaintEnd = "FaintEnd", Wait = "Wait";
    public const string Mysterious = "Mysterious", Circle = "Circle", Flick = "Flick", FlickUp = "FlickUp";
    public const string FlickDown = "FlickDown", Tap = "Tap", DoubleTap = "DoubleTap", Panned = "Panned";
    public const string IconTap1 = "IconTap1", IconTap2 = "IconTap2", IconTap3 = "IconTap3", IconTap4 = "IconTap4";
    public const string LongPressed = "LongPressed", MyLongPressed = "MyLongPressed", PanCompleted = "PanCompleted";
    public const string LongPressCompleted = "LongPressCompleted", MyLongPressCompleted = "MyLongPressCompleted";
}
