using KnockBackData = ONYR.UI.Utility.Battle.BattleCharacterController.KnockBackData;

namespace ONYR.Network.Realtime;

/// <summary>
/// The most that a hit can do. Whatever a changed game sends, nobody suffers more than from a real skill; the content builder refuses
/// skills that go beyond.
/// </summary>
public static class MessageLimits
{
    public const float StateSeconds = 60, StatePercentage = 50, KnockBackDistance = 5;
    public const int StateValue = 100, StateWear = 100;

    private const float KnockBackSeconds = 2;

    /// <summary>More than any enemy has, and few enough that no sum of them runs over.</summary>
    private const int Points = 1_000_000;

    public static int HoldPoints(int told) => Math.Clamp(told, 0, Points);

    public static StateObject Hold(StateObject told) => new(told)
    {
        TotalStateTime = Math.Clamp(told.TotalStateTime, 0, StateSeconds),
        PotencyValue = Math.Clamp(told.PotencyValue, 0, StateValue),
        PotencyPercentage = Math.Clamp(told.PotencyPercentage, 0, StatePercentage),
        // One below 0 would make an enemy immune for good.
        ReduceEnduranceValue = Math.Clamp(told.ReduceEnduranceValue, 0, StateWear),
    };

    public static KnockBackData Hold(KnockBackData told)
    {
        var (angle, speed) = (told.knockBackAngle, Math.Clamp(told.knockBackSpeed, 0, LevelDefine.DEFAULT_KNOCK_BACK_SPEED));
        var longest = speed * KnockBackSeconds > KnockBackDistance ? KnockBackDistance / speed : KnockBackSeconds;
        return new(angle.LengthSquared() > 1 ? Maths.Normalized(angle) : angle, speed, Math.Clamp(told.currKnockBackTime, 0, longest));
    }
}
