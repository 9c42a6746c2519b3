using System;
using System.Linq;
using ONYR.Data.Master.Base;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests;

/// <summary>Players choose a skill by its text, so it reaches whom the text names.</summary>
public sealed class SkillTextTests : IDisposable
{
    private const int Unhurt = 99999, Hurt = 500;

    private readonly CombatArena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void EverySkillReachesWhomItsTextNames()
    {
        foreach (var (place, row) in MasterData.SkillParameter.Values.DistinctBy(row => row.skill_id).Index())
        {
            var text = MasterData.Skill[row.skill_id].explanation2;
            var x = place * 200;
            var weapon = MasterData.Weapon.Values.First(weapon => weapon.weapon_type_id == MasterData.Unit[row.unit_id].weapon_type_id);
            var unit = arena.Unit(x, weapon.weapon_id, row.skill_parameter_id, row.unit_id);
            var (ahead, behind) = (Enemy(x, 2.5f), Enemy(x, -3));
            var (near, far) = (Friend(x + 5), Friend(x + 25));
            unit.TargetChara = ahead;
            Assert.True(unit.Attack(1), text);
            arena.World.Seconds(0.3f);
            if (text.Contains("打たれたら"))
            {
                var blow = arena.Hit();
                blow.CharaController = ahead;
                unit.HitEnter(blow);
            }
            arena.World.Seconds(2);

            Assert.Equal((text, text.Contains("周りの敵")), (text, behind.Parameter.Hp < Unhurt));
            Assert.Equal((text, text.Contains("足を止める")), (text, ahead.CharacterState.IsParalysis));
            Assert.Equal((text, text.Contains("味方")), (text, IsHelped(near)));
            Assert.Equal((text, text.Contains("味方みな")), (text, IsHelped(far)));
        }
    }

    /// <summary>It stands as much as most do.</summary>
    private BattleEnemyController Enemy(float x, float z) => arena.Enemy(x, z, Unhurt, endurance: 60);

    private BattlePlayerController Friend(float x)
    {
        var friend = arena.Unit(x);
        (friend.isUser, friend.Parameter.Hp) = (false, Hurt);
        return friend;
    }

    private static bool IsHelped(BattlePlayerController friend) =>
        friend.Parameter.Hp > Hurt || friend.CharacterState.GetSyncData().Length > 0;
}
