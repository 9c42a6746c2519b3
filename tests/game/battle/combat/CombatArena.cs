/*
 * Builds the small battlefield on which the combat tests run: a headless world from UnitArena, the
 * enemies' built-in scene object, and fighters with round, known numbers. Unit and Enemy drive the
 * game's own asynchronous generators through World.Run, then overwrite position, abilities and
 * parameters, so that damage can be worked out by hand. Hit, State and Ability make the attacks,
 * effects and abilities that tests hand to them. The owner must call Dispose, which ends the
 * underlying UnitArena.
 */
using System;
using System.Collections.Generic;
using System.Numerics;
using ONYR.Battle.Combat;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.Master;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;

namespace ONYR.Tests;

/// <summary>Units, and enemies that stand still and take it.</summary>
public sealed class CombatArena : IDisposable
{
    private readonly UnitArena units = new();

    /// <summary>
    /// Field initialisers run before this body, so the UnitArena already stands when the enemies'
    /// object is instantiated.
    /// </summary>
    public CombatArena() => BuiltIn.Load<SceneObject>("Battle/Enemies")!.Instantiate();

    public HeadlessWorld World => units.World;

    /// <summary>
    /// A probability of 100 keeps chance out of whether the effect is added.
    /// </summary>
    public static StateObject State(StateConsts.CharacterState type, float percent = 0, int value = 0, float seconds = 10,
        float wear = 0) =>
        new()
        {
            StateType = type,
            PotencyPercentage = percent,
            PotencyValue = value,
            TotalStateTime = seconds,
            ReduceEnduranceValue = wear,
            AdditionalProbability = 100
        };

    public static MasterAbilityData Ability(AbilityTypeKind type, float percent, float threshold = 0, UnitAttributeKind attribute = 0,
        bool isMagic = false) =>
        new() { type = (int)type, effect_value1 = percent, effect_value2 = threshold, attribute_id = (int)attribute, magic_flag = isMagic };

    /// <summary>The damage of each hit that somebody takes from now on.</summary>
    public static List<int> DamageTo(BattleCharacterController character)
    {
        // The list is live: it is empty when returned and grows with later hits, so subscribe
        // before the attack.
        var taken = new List<int>();
        character.DamageStartEvent += (_, damage) => taken.Add(damage);
        return taken;
    }

    public void Dispose() => units.Dispose();

    /// <summary>The user's, without abilities, facing up the field.</summary>
    public BattlePlayerController Unit(float x = 0, int weaponId = UnitArena.Lance, int skillParameterId = 0, int unitId = UnitArena.Lancer)
    {
        // The callback fills this while World.Run drives the creation, so it may be used only
        // after that call. Offence 1000 and defence 400 are what the tests reckon with: power 150
        // deals (1000 - 400) * 1.5 = 900.
        BattlePlayerController? unit = null;
        var deck = new BattleDeckData(unitId, weaponId)
        {
            skillParameterId1 = skillParameterId,
            skillParameterId2 = 0,
            skillParameterId3 = 0
        };
        var status = new ClientDeckData { DeckStatus = new(1000, 300, 100, 100) };
        World.Run(BattleCharacterGenerator.Instance.CreatePlayerCharaAsync(unitId, deck, null, "", made => unit = made, status));
        (unit!.Transform.Position, unit.CurrAngle, unit.AbilityDataList, unit.EnableAutoGuard) = (new(x, 0, 0), Vector2.UnitY, [], false);
        (unit.Parameter.Offense, unit.Parameter.Defense, unit.Parameter.Spiritual, unit.Parameter.Attribute) =
            (1000, 400, 100, UnitAttributeKind.NONE);
        unit.isUser = true;
        // Opens slot 1, which tests use through Attack(1).
        unit.SetSkillCanUse(1, true);
        World.Frames(2);
        return unit;
    }

    /// <summary>No hit moves it. It stands so much of each status effect.</summary>
    public BattleEnemyController Enemy(float x = 0, float z = 2.5f, int hp = 1000, int endurance = 0)
    {
        BattleEnemyController? enemy = null;
        World.Run(BattleCharacterGenerator.Instance.CreateEnemyCharaAsync(EnemyArena.Imp, null, "", made => enemy = made, 0, 0));
        enemy!.AIController!.ChangeActive(false);
        var values = enemy.Parameter;
        (enemy.Transform.Position, enemy.AbilityDataList, values.KnockbackRelief, values.MaxHp) = (new(x, 0, z), [], 100, hp);
        (values.Hp, values.Offense, values.Defense, values.Attribute) = (hp, 1000, 400, UnitAttributeKind.NONE);
        // Replaces the endurance that the enemy was created with; one number serves for all four
        // effects.
        enemy.CharacterState.Setup(new()
        {
            EnduranceParalysis = endurance,
            EndurancePoison = endurance,
            EnduranceBurn = endurance,
            EnduranceFreeze = endurance
        }, enemy);
        World.Frames(2);
        return enemy;
    }

    /// <summary>
    /// The sender has no owner yet. A test that needs one sets CharaController itself.
    /// </summary>
    public BattleHitSender Hit(IAttackData? attack = null, WeaponAttributeKind attribute = WeaponAttributeKind.NONE)
    {
        var sender = World.Make<BattleHitSender>();
        (sender.AttackData, sender.attackParameter.attributeKind) = (attack ?? new BattleAttackData { Power = 150 }, attribute);
        return sender;
    }
}
