/*
 * Holds the game's master data to its own Japanese texts: each skill and special move is used once
 * in the arena, and phrases in its explanation must agree with who was hurt, stopped or helped.
 * Enemies stand ahead and behind, and wounded friends stand at fixed distances. Skills that do
 * damage are also noted by weapon type and attribute, so that weapon abilities can be checked
 * against them at the end.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using ONYR.Data.Code;
using ONYR.Data.Master;
using ONYR.Data.Master.Base;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests;

/// <summary>Players choose skills and weapons by what their texts promise.</summary>
public sealed class SkillTextTests : IDisposable
{
    /// <summary>
    /// Enemies start at Unhurt, so any loss shows. Friends start at Hurt, half of their full
    /// health, which leaves room for healing to show.
    /// </summary>
    private const int Unhurt = 99999, Hurt = 500;

    private readonly CombatArena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void EverySkillReachesWhomItsTextNames_AndWeaponsOnlyStrengthenSkillsThatTheirBearersStrikeWith()
    {
        var strikes = new HashSet<(int WeaponType, int Attribute)>();
        foreach (var (place, row) in MasterData.SkillParameter.Values.DistinctBy(row => row.skill_id).Index())
        {
            var text = MasterData.Skill[row.skill_id].explanation2;
            // Groups stand 200 apart while their own members stay within 25, so that one trial
            // keeps clear of the next.
            var x = place * 200;
            var weapon = MasterData.Weapon.Values.First(weapon => weapon.weapon_type_id == MasterData.Unit[row.unit_id].weapon_type_id);
            var unit = arena.Unit(x, weapon.weapon_id, row.skill_parameter_id, row.unit_id);
            var (ahead, behind) = (Enemy(x, 2.5f), Enemy(x, -3));
            var (near, far) = (Friend(x + 5), Friend(x + 25));
            unit.TargetChara = ahead;
            Assert.True(unit.Attack(1), text);
            arena.World.Seconds(0.3f);
            // The phrase means "when struck", so such a skill does its work only if a blow lands
            // while it is active. The enemy ahead is made the owner of that blow.
            if (text.Contains("打たれたら"))
            {
                var blow = arena.Hit();
                blow.CharaController = ahead;
                unit.HitEnter(blow);
            }
            arena.World.Seconds(2);

            var attribute = unit.CurrAttackData!.AttackController!.AttackSettingList[0].attackParameter.attributeKind;
            // Only skills that really hurt the enemy ahead count as strikes; a skill that just
            // heals must not vouch for a weapon.
            if (ahead.Parameter.Hp < Unhurt) strikes.Add((weapon.weapon_type_id, (int)attribute));
            // The text is put into both tuples so that a failure names the skill. The phrase means
            // "surrounding enemies", and the enemy behind stands for them.
            Assert.Equal((text, text.Contains("周りの敵")), (text, behind.Parameter.Hp < Unhurt));
            Assert.Equal((text, text.Contains("足を止める")), (text, ahead.CharacterState.IsParalysis));
            // "味方" means allies and is also part of "味方みな", all allies. A skill for all must
            // therefore help the near friend too, and only such a skill may reach the one 25 away.
            Assert.Equal((text, text.Contains("味方")), (text, IsHelped(near)));
            Assert.Equal((text, text.Contains("味方みな")), (text, IsHelped(far)));
        }
        // Runs after the loop because strikes must be complete: a weapon's bonus for skills of an
        // attribute needs a skill of that weapon type which strikes with it.
        foreach (var row in MasterData.WeaponAbility.Values.Where(row => row.main_flag))
            if (MasterData.Ability[row.ability_id] is { type: (int)AbilityTypeKind.SKILL_STRENGTH_FROM_ATTRIBUTE } ability)
                Assert.Contains((MasterData.Weapon[row.weapon_id].weapon_type_id, ability.attribute_id), strikes);
    }

    [Fact]
    public void EverySpecialMoveReachesWhomItsTextNames()
    {
        // Weapons can share a move, so the first weapon with each move name stands for the others.
        foreach (var (place, weapon) in MasterData.Weapon.Values.DistinctBy(weapon => MoveOf(weapon).name).Index())
        {
            var text = MoveOf(weapon).explanation2;
            var x = place * 200;
            var unit = arena.Unit(x, weapon.weapon_id);
            var (ahead, behind, far) = (Enemy(x, 2.5f), Enemy(x, -3), Friend(x + 25));
            unit.TargetChara = ahead;
            Assert.True(unit.MysteryAttack(), text);
            arena.World.Seconds(3);

            Assert.Equal((text, text.Contains("味方みな")), (text, IsHelped(far)));
            // Moves whose text doesn't speak of acting on enemies end here, as they promise no
            // damage.
            if (!text.Contains("敵に")) continue;
            Assert.True(ahead.Parameter.Hp < Unhurt, text);
            Assert.Equal((text, text.Contains("周りの敵")), (text, behind.Parameter.Hp < Unhurt));
        }

        static MasterMysteriesData MoveOf(MasterWeaponData weapon) =>
            MasterData.Mysteries[MasterData.MysteriesParameter[weapon.mysteries_parameter_id].mysteries_id];
    }

    /// <summary>It stands as much as most do.</summary>
    private BattleEnemyController Enemy(float x, float z) => arena.Enemy(x, z, Unhurt, endurance: 60);

    private BattlePlayerController Friend(float x)
    {
        var friend = arena.Unit(x);
        (friend.isUser, friend.Parameter.Hp) = (false, Hurt);
        return friend;
    }

    /// <summary>
    /// Help is either health gained above the starting 500 or a status effect that the friend now
    /// carries.
    /// </summary>
    private static bool IsHelped(BattlePlayerController friend) =>
        friend.Parameter.Hp > Hurt || friend.CharacterState.GetSyncData().Length > 0;
}
