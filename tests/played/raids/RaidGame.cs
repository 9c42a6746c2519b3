using System;
using System.Linq;
using Engine.Extensions;
using ONYR.Battle.Stage;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Data.Master.Base;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Server;
using ONYR.Testing;
using ONYR.Tests.Home;
using ONYR.Tools;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.BigBattle;
using ONYR.UI.Utility.Battle;

namespace ONYR.Tests.Raids;

/// <summary>The whole program without a window, in a raid, at thirty frames a second. The same seed gives the same run.</summary>
public sealed class RaidGame : IDisposable
{
    public const int Tutorial = 10030110, Training = 10020110, Scrolls = 10020120;
    public const int BurningStreet = 10010110, Procession = 10010120, Gatekeeper = 10010130, LastNight = 10010140;

    /// <summary>In the menu of raids: enters the area to which its wheel is turned.</summary>
    public const string AreaInFront = "tap 0 -116";

    private readonly int seed;

    /// <summary>Ends in the first frame in which the player is in control; without a stage, at the title.</summary>
    /// <param name="level">0 stands for the stage's recommended one.</param>
    public RaidGame(int? stageId, WeaponType weapon = WeaponType.SWORD, int level = 0, int seed = 1)
    {
        this.seed = seed;
        Game = new(seed: seed);
        World.WithSounds().FrameSeconds = 1.0 / 30;
        if (stageId is { } id) Enter(id, weapon, level);
    }

    public HomeGame Game { get; }
    public HeadlessWorld World => Game.World;
    public GameServer Server => Game.Server;
    public static BigBattleManager Director => BigBattleManager.Instance;
    public static StageManager Stage => StageManager.Instance;
    public static BattlePlayerController Own => (BattlePlayerController)Stage.UserPlayerChara!;

    public void Enter(int stageId, WeaponType weapon = WeaponType.SWORD, int level = 0)
    {
        CommonUI.Instance.StartRoutine(RaidRehearsal.Enter(stageId, weapon, level));
        UntilInControl(stageId);
    }

    /// <summary>
    /// Sets out through the menu and a room of one, as a lone player does: with the stage's solo strengths, and known to the server.
    /// </summary>
    public void EnterAlone(int stageId, WeaponType weapon = WeaponType.SWORD, int level = 0)
    {
        Game.ComeHome();
        OpenAllStages(Server);
        // However many there are, the list begins with this one.
        MasterData.BigBattleStage[stageId].sort_order = 0;
        OpenDifficulties();
        DoCalmly($"tap text {MasterData.BigBattleStage[stageId].name}", "tap text ルーム作成");
        Do("until text 仲間を集めよう");
        World.Seconds(1);
        Do("tap text 閉じる");
        World.Run(RaidRehearsal.Prepare(stageId, weapon, level));
        Do("tap text 準備完了");
        Do("until text 1人で出陣します");
        World.Seconds(1);
        Do("tap object Two");
        UntilInControl(stageId);
    }

    /// <summary>From the home to the stages of the first area, past its story.</summary>
    public void OpenDifficulties()
    {
        DoCalmly("tap text 出陣", "tap text 合戦場", "until text 合戦場選択", AreaInFront, "tap text スキップ", "tap object Centre");
        DoCalmly("until text 物語の報酬", "tap text OK", "until text 難易度選択");
    }

    /// <summary>Lets the screen come to rest after each command.</summary>
    public void DoCalmly(params string[] commands)
    {
        foreach (var command in commands)
        {
            Do(command);
            World.Seconds(0.6f);
            World.Until(() => !NavigationHelper.IsTransition() && !CommonUI.IsInputBlocked, $"rest after \"{command}\"", seconds: 20);
        }
    }

    /// <summary>Gives the player the rank for every stage, here and on the server.</summary>
    public static void OpenAllStages(GameServer server)
    {
        var status = UserData.Player.Status!;
        status.rank = MasterData.OpenCondition.Values.Max(condition => condition.value);
        server.With(store =>
        {
            var kept = store.Find<UserPlayerStatus>(status.user_id)!;
            kept.rank = status.rank;
            store.Save(kept, status.user_id);
            return kept;
        });
    }

    private void UntilInControl(int stageId)
    {
        World.Until(() => RaidRehearsal.IsFighting, $"the start of stage {stageId}", seconds: 60);
        // How many frames a load takes must not decide what happens in the fight.
        RandomRange.Seed(seed);
        Director.BattleStartEvent += () => RandomRange.Seed(seed + Stage.CurrWaveNumber);
    }

    /// <summary>Takes all hit points with one blow.</summary>
    public static void Fell(BattleCharacterController character) =>
        character.DamageAction(new() { value = character.Parameter.Hp }, 0, character == Own ? null : Own);

    /// <summary>Wins a stage whose targets stand on the field.</summary>
    public static void FellTargets()
    {
        foreach (var id in Director.ConditionData!.targetEnemyUniqueIds) Fell(Stage.EnemyDictionary[id]);
    }

    /// <summary>A command of the remote control, such as "tap text 撤退する".</summary>
    public string Do(string command) => Game.Do(command);

    public void Dispose() => Game.Dispose();
}
