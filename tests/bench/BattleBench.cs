/*
 * Measures the time and memory that a frame of a crowded fight costs the game's thread. Run builds
 * the raid, adds allies, and calls Measure first with 20 enemies and then with 80; the order
 * matters, since enemies are only ever added. Measure warms the fight up through RunIn and then
 * records 600 calls of Frame. Each Frame keeps the shots at their number, advances the world and
 * builds the triangles, but draws nothing.
 */
using System;
using System.Linq;
using System.Numerics;
using ONYR.Battle.Stage;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Tests.Raids;
using ONYR.UI.Utility.Battle;

namespace ONYR.Bench;

/// <summary>
/// A crowded fight in the real scene with its HUD: four units that strike, enemies that strike back, sixty shots, and nobody dies.
/// A frame is all that the game's thread does, up to the list of triangles for the graphics card.
/// </summary>
internal sealed class BattleBench : IDisposable
{
    private const int Shots = 60, Imps = 20010001, Swallows = 20010002;

    private readonly RaidGame raid = new(RaidGame.BurningStreet);
    /// <summary>
    /// Made once and filled again in each frame, so that these large arrays don't count as memory
    /// allocated in a frame.
    /// </summary>
    private readonly Vertex[] vertices = new Vertex[1 << 19];
    private readonly int[] indices = new int[1 << 20];
    /// <summary>
    /// Reads the player's own unit, so it must stay below raid: field initialisers run from top to
    /// bottom.
    /// </summary>
    private readonly Vector3 middle = RaidGame.Own.Transform.Position + new Vector3(0, 0, 6);
    private readonly OccurAttackStatus dart = new() { attackData = new BattleAttackData(), attackParameter = new(), stateObject = new() };

    public static void Run(Bench bench)
    {
        using var fight = new BattleBench();
        // Tests keep the developers' log; a player's game doesn't.
        Debug.IsEnabled = false;
        fight.AddAllies();
        var (costs, bytes) = fight.Measure(enemies: 20);
        bench.Keeps("battle of 20 enemies, a frame", costs.Average(), 4, "ms");
        // Of 600 sorted costs this takes the one at 600 * 99 / 100 = 594, which leaves five at or
        // above it.
        bench.Keeps("battle of 20 enemies, the 99th percentile", costs.Order().ElementAt(costs.Length * 99 / 100), 8, "ms");
        bench.Keeps("battle of 20 enemies, allocated in a frame", bytes, 2048, "bytes");
        // Compares two averages from the same run, so the limit is a ratio and depends less on the
        // speed of the machine.
        bench.Keeps("battle of 80 enemies beside one of 20", fight.Measure(enemies: 80).Costs.Average() / costs.Average(), 5, "times");
    }

    public void Dispose() => raid.Dispose();

    private void AddAllies()
    {
        var rows = MasterData.BigBattleNpcUnitSetting.Values.ToList();
        for (var i = 0; i < 3; i++)
        {
            var ally = new BattleNpcUnitData(rows[i % rows.Count]);
            raid.World.Run(RaidGame.Stage.CreateNpcAsync(ally));
            ally.PlayerController!.IsActive = true;
            ally.PlayerController.Transform.Position = middle + new Vector3(i * 2 - 2, 0, -2);
            RaidGame.Stage.AddPlayer(ally.PlayerController);
        }
        RaidGame.Stage.ChangeNpcAIActive(true);
        RaidGame.Own.Transform.Position = middle;
        RaidGame.Stage.ExistPlayerList.ForEach(unit => unit.testMode = true);
    }

    private void AddEnemies(int wanted)
    {
        var stage = RaidGame.Stage;
        // Starts from the enemies that are already active, so a call for 80 after one for 20 adds
        // the missing 60, and the numbering goes on instead of repeating ids.
        for (var count = stage.LivingEnemyList.Count(enemy => enemy.IsActiveAndEnabled); count < wanted; count++)
        {
            // Every fourth enemy is a swallow: numbers 0, 4, 8, 12 and 16 among the first 20.
            var status = MasterData.EnemyStatus![count % 4 == 0 ? Swallows : Imps];
            // The callback uses the loop's own count, so it has to run before the loop moves on.
            BattleCharacterGenerator.Instance.CreateEnemyCharaSync(status.enemy_id, EnemyClass.LESSER, null, "", enemy =>
            {
                // The ids of the stage's own objects lie below.
                enemy.enemyData = new($"{status.enemy_status_id}") { uniqueId = 9000 + count };
                // Rows of eight. Number 10 is third in the second row: x is 2 * 1.5 - 5 = -2, z is
                // 1 * 1.4 - 3 = -1.6, from the middle.
                enemy.Transform.Position = middle + new Vector3(count % 8 * 1.5f - 5, 0, count / 8 * 1.4f - 3);
                stage.AddEnemy(enemy);
                enemy.AIController!.ChangeActive(true);
            }, status.enemy_status_id);
        }
        stage.LivingEnemyList.ForEach(enemy => enemy.testMode = true);
    }

    private (double[] Costs, double Bytes) Measure(int enemies)
    {
        AddEnemies(enemies);
        RunIn();
        // The array is allocated before the first reading, so it isn't counted in bytes.
        var (costs, bytes) = (new double[600], 0L);
        for (var frame = 0; frame < costs.Length; frame++)
        {
            var (time, allocated) = (ThreadTime.Milliseconds, GC.GetAllocatedBytesForCurrentThread());
            Frame();
            costs[frame] = ThreadTime.Milliseconds - time;
            bytes += GC.GetAllocatedBytesForCurrentThread() - allocated;
        }
        // Frames after the end of a fight would have less to do and lower the result unnoticed, so
        // the run fails instead.
        if (!Tools.RaidRehearsal.IsFighting) throw new InvalidOperationException("The fight ended while it was measured.");
        return (costs, (double)bytes / costs.Length);
    }

    /// <summary>Fills the pools and lets the runtime optimise: in a real fight both are over after the first seconds.</summary>
    private void RunIn()
    {
        // Runs 800 frames in all, with a chance for the runtime to optimise after each hundred.
        for (var round = 0; round < 8; round++)
        {
            for (var frame = 0; frame < 100; frame++) Frame();
            Bench.LetRuntimeOptimise();
        }
    }

    private void Frame()
    {
        if (Clock.Frame % 5 == 0) RaidGame.Own.Attack(0);
        // Starts from the wanted number and takes off one for each active shot among the pooled
        // objects. What is left is fired anew; zero or less fires nothing.
        var (copies, missing) = (OccurObjectGenerator.Instance.SceneObject.Children, Shots);
        for (var i = 0; i < copies.Count; i++)
            if (copies[i].ActiveSelf && copies[i].GetComponent<BattleOccurObjectController>().Exists()) missing--;
        for (; missing > 0; missing--) Shoot();
        raid.World.Frames();
        var list = World.State<DrawList>();
        // Build and Fill belong to the measured frame, as they turn the advanced world into
        // vertices and indices.
        list.Build();
        list.Fill(vertices, indices);
    }

    /// <summary>Up the field, from behind the units.</summary>
    private void Shoot()
    {
        // Starts 3 to 6 behind the middle and up to 6 to either side, while the allies stand only
        // 2 behind it.
        var from = middle + new Vector3(RandomRange.Float(-6, 6), 0, RandomRange.Float(-6, -3));
        OccurObjectGenerator.Instance.GetObjectToCharacter("shot_dart", RaidGame.Stage.LivingEnemyList[0], dart, from, Quaternion.Identity,
            null, null);
    }
}
