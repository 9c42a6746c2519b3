using System;
using System.Linq;
using System.Numerics;
using ONYR.Config;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.UI.Utility.Battle;

namespace ONYR.Tests;

/// <summary>Enemies made of the built packages with the numbers of a stage, and units for them to go for.</summary>
public sealed class EnemyArena : IDisposable
{
    public const int Imp = 33110010, Thief = 20800016, Crab = 33210020, Swallow = 33310030, Mayfly = 33410040, Fox = 33510050;
    public const int Ogre = 33120060, Serpent = 33220070, Tengu = 33320080, Armour = 33520090;
    public const int GateKeeper = 33130100, Mistress = 33530110;
    public const int Tiger = 33130101, Spider = 33530111, Dragon = 33230121, Crow = 33330131, Lion = 33430141;

    /// <summary>The moves by which a tengu turns into a swallow and back.</summary>
    public const int TenguTakesWing = 94, TenguLands = 33;

    private readonly UnitArena arena = new();

    public EnemyArena() => BuiltIn.Load<SceneObject>("Battle/Enemies")!.Instantiate();

    public HeadlessWorld World => arena.World;

    public void Dispose() => arena.Dispose();

    /// <summary>The user's unit, which nothing can kill.</summary>
    public BattlePlayerController Unit(float x = 0, float z = 0, int weaponId = UnitArena.Lance)
    {
        var type = MasterData.Weapon[weaponId].weapon_type_id;
        var unitId = weaponId == UnitArena.Lance ? UnitArena.Lancer
            : MasterData.Unit.Values.First(row => row.weapon_type_id == type).unit_id;
        var unit = arena.Unit(0, unitId, weaponId);
        (unit.isUser, unit.testMode, unit.Transform.Position) = (true, true, new Vector3(x, 0, z));
        return unit;
    }

    /// <summary>It waits, with its mind off.</summary>
    public BattleEnemyController Enemy(int enemyId, float x = 0, float z = 0)
    {
        var statusId = 0;
        // Those that stand in several stages have the strength of the first of these; any other stage will do for the rest.
        // The one row that is left out has the swallow as strong as the tengu that turns into it.
        foreach (var stage in (string[])["010010120", "010010130", "010010140",
            .. MasterData.BigBattleStage.Keys.Select(ResourceSetting.Text.FormatedStageId)])
        {
            if (statusId != 0) break;
            ServerContext.Instance.SetupEnemyStatusDatabase(stage);
            for (var id = 20010009; id > 20010000; id--)
                if (MasterData.EnemyStatus!.ContainsKey(id) && MasterData.EnemyStatus[id].enemy_id == enemyId
                    && (stage, id) != ("010010120", 20010007)) statusId = id;
        }
        if (statusId == 0) throw new ArgumentException($"No stage has a row for {enemyId} in enemy_status.csv.");
        BattleEnemyController? enemy = null;
        World.Run(BattleCharacterGenerator.Instance.CreateEnemyCharaAsync(enemyId, null, "", made => enemy = made, statusId, 0, null, -1));
        enemy!.Transform.Position = new Vector3(x, 0, z);
        World.Frames(2);
        return enemy;
    }

    public void Hit(BattleEnemyController enemy, BattlePlayerController attacker, int stagger, int coefficient = 100, bool byArrow = false)
    {
        var sender = World.Make<BattleHitSender>();
        sender.CharaController = attacker;
        if (byArrow) sender.OccurObject = World.Make<BattleOccurObjectController>();
        sender.attackParameter = new() { stagger = stagger, damageCoefficient = coefficient };
        sender.AttackData = new BattleAttackData { Power = 100, Hate = 50, HitHateFlag = true, AngerAccumulationValue = 3 };
        enemy.HitEnter(sender);
    }

    public static void Wall(float x, float z, float width, float length, LayerName layer = LayerName.Wall)
    {
        var wall = new SceneObject("Wall") { Layer = (int)layer, Transform = { Position = new(x, 0, z) } };
        wall.AddComponent<BoxCollider>().Size = new(width, 10, length);
    }
}
