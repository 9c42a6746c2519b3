using System;
using System.Collections.Generic;
using System.Linq;
using System.Numerics;
using Engine.Extensions;
using ONYR.Battle.Events;
using ONYR.Battle.Stage;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Testing;
using ONYR.Tests.Raids;
using ONYR.Tools;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;
using Xunit;

namespace ONYR.Tests.Stages;

/// <summary>
/// A raid on a stage that a test has written, with the tables of a real one. Its fields have no walls; the player starts in their
/// middle, and enemies that stand 30 away never notice it. The enemy that wins the stage is added far out on the last field.
/// </summary>
public sealed class SmallStage : IDisposable
{
    public const string Imp = "status: 20010001";

    private readonly RaidGame raid = new(null);
    private StageSheet sheet = null!;

    /// <summary>The stage whose tables hold; that of the castle when none is given.</summary>
    public int Tables { get; init; } = RaidGame.Gatekeeper;

    public HeadlessWorld World => raid.World;

    /// <summary>What the events have reported: each one's name, and its table where it has one.</summary>
    public List<string> Reports { get; } = [];

    /// <param name="fields">For each field its sections, as they stand between the braces of a sheet.</param>
    public SmallStage Enter(params string[] fields)
    {
        const string Layout = "start: [0, 0], music: drn_castle_battle_looped", Exit = ", exit: [0, -9]";
        var entries = fields.Select((sections, i) => $"{{ field: {{ {Layout}{(i < fields.Length - 1 ? Exit : "")} }}, {sections} }}");
        var problems = new ContentProblems();
        var text = $"{{ conditions: {{ lose: [TIME_UP] }}, fields: [ {string.Join(", ", entries)} ] }}".ReplaceLineEndings(" ");
        sheet = StageSheetReader.Read(YamlFile.Read(text, $"st_0{Tables}.yaml", problems)!, problems);
        Assert.Empty(problems);
        var last = sheet.Stage.battleFieldDataList[^1];
        last.enemyDataList.Add(new("20010001")
        {
            uniqueId = 9,
            battleFieldIndex = last.index,
            position = last.position + new Vector3(0, 0, 60),
            rotation = Quaternion.Identity,
            scale = Vector3.One,
        });
        sheet.Stage.winOrLoseConditionData.targetEnemyUniqueIds = [9];

        var former = RaidGame.Director;
        World.Run(RaidRehearsal.Prepare(Tables, WeaponType.SWORD, 0));
        UserData.SelectBigBattleStageId = Tables;
        NavigationHelper.GoToScene(SceneType.BIG_BATTLE_SCENE,
            new BigBattleSceneParameter { stageData = new(sheet.Stage), isEnableLoading = false });
        World.Until(() => RaidGame.Director != former && RaidRehearsal.IsFighting, "the start of the small stage", seconds: 60);
        Reports.Clear();
        RaidGame.Stage.eventManager!.EventOccured += (id, _, table) =>
            Reports.Add(string.Join(' ',
                [sheet.Names[id], .. table?.Values.Where(value => value is Enum).Select(value => $"{value}") ?? []]));
        return this;
    }

    public int IdOf(string name) => sheet.Names.Single(named => named.Value == name).Key;

    /// <summary>The members of a set.</summary>
    public List<T> All<T>(string name) where T : ObjectController =>
        [.. RaidGame.Stage.GetGroupObjectList(IdOf(name)).Select(one => (T)one.ObjectController!)];

    public T One<T>(string name) where T : ObjectController => All<T>(name)[0];

    public bool IsShown(string name) => All<ObjectController>(name).TrueForAll(one => one.SceneObject.ActiveInHierarchy);

    public string Do(string command) => raid.Do(command);

    public void Run(string eventName) => RaidGame.Stage.eventManager!.ProcessEventDirectly(IdOf(eventName));

    public void Until(Func<bool> condition, string what) => World.Until(condition, what, seconds: 20);

    public void UntilReported(string report) => Until(() => Reports.Contains(report), $"the report \"{report}\"");

    public static void Hurt(BattleCharacterController character, int damage) =>
        character.Damage(new DamageData { value = damage }, RaidGame.Own);

    /// <summary>Kills the members of a set, and waits until they have left the stage.</summary>
    public void Beat(string name)
    {
        var enemies = All<BattleEnemyController>(name);
        foreach (var enemy in enemies) Hurt(enemy, enemy.Parameter.Hp);
        Until(() => !enemies.Exists(RaidGame.Stage.LivingEnemyList.Contains), $"the end of {name}");
    }

    /// <summary>Puts the player on a place of the current field.</summary>
    public static void StandAt(float x, float z) => RaidGame.Own.Transform.Position =
        RaidGame.Stage.stageInformation.battleFieldDictionary[RaidGame.Stage.currentBattleFieldIndex].data.position + new Vector3(x, 0, z);

    public void TakeExit()
    {
        var next = RaidGame.Stage.currentBattleFieldIndex + 1;
        StandAt(0, -9);
        Until(() => !RaidRehearsal.IsFighting, "the end of the fight on this field");
        AssertSafe();
        Until(() => RaidGame.Stage.currentBattleFieldIndex == next && RaidRehearsal.IsFighting, "the next field");
    }

    /// <summary>A blow meets the player between two fields, and does nothing.</summary>
    private void AssertSafe()
    {
        var blow = World.Make<BattleHitSender>();
        (blow.CharaController, blow.AttackData) = (RaidGame.Stage.AllEnemyList[0], new BattleAttackData { Power = 100 });
        (blow.Transform.Position, blow.SceneObject.AddComponent<SphereCollider>().IsTrigger) = (RaidGame.Own.Transform.Position, true);
        var before = RaidGame.Own.Parameter.Hp;
        World.Frames(3);
        Assert.True(RaidGame.Own.Parameter.Hp >= before);
        blow.SceneObject.Destroy();
    }

    public void UntilSecond(int second) =>
        World.Until(() => BattleTimeManager.Instance.ElapsedTime >= second, $"second {second}", second + 30);

    public void Dispose() => raid.Dispose();
}
