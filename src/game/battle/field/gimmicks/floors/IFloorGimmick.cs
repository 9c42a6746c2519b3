namespace ONYR.Battle.Field;

/// <summary>A floor that acts on those who stand on it. Their <see cref="FloorGimmickRay"/> finds it.</summary>
public interface IFloorGimmick
{
    FloorGimmickType GimmickType { get; }
    InfluenceRange InfluenceRange { get; }

    /// <summary>Gives the floor's status effect, or carries the character along for one physics step.</summary>
    void HitEvent(BattleCharacterController characterController);

    /// <summary>Deals the floor's slip damage.</summary>
    void Damage(BattleCharacterController characterController);
}

/// <summary>What all floors do alike.</summary>
public static class FloorGimmickExtensions
{
    /// <summary>Whether the floor acts on the character's side.</summary>
    public static bool IsStakeholderCheck(this IFloorGimmick floor, BattleCharacterController character) => floor.InfluenceRange switch
    {
        InfluenceRange.ALL => true,
        InfluenceRange.ENEMY => character is BattleEnemyController,
        InfluenceRange.PLAYER => character is BattlePlayerController,
        _ => false,
    };

    public static void SlipDamage(this IFloorGimmick floor, BattleCharacterController character, int damage, ColorType colorType)
    {
        if (floor.IsStakeholderCheck(character)) character.SlipDamage(damage, colorType);
    }
}
