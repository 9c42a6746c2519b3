using System;
using System.Collections;
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Battle.Stage;
using ONYR.Data.Code;
using ONYR.Data.DataCache;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Server;
using ONYR.Tools;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.BigBattleRoom;
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Desktop;

/// <summary>Brings on, at a command, what players rarely meet: a closed or broken service, a full disk, damaged files.</summary>
internal static class Rehearsal
{
    private const string Fighter = "STAGE [sword | lance | bow] [LEVEL]";

    public static void Prepare(RemoteControl control, ServerBesideGame? server)
    {
        control.Add("service STATE", state =>
        {
            if (server?.Server.To(state) != true)
                throw new ArgumentException($"The local server knows: {string.Join(", ", ServiceSwitch.States)}");
        });
        control.Add("home", _ => ComeHome(control));
        // From the title or any menu. It ends when the player is in control.
        control.Add("raid " + Fighter, words =>
        {
            var (stage, weapon, level) = ReadFighter(words);
            Run(control, RaidRehearsal.Download());
            // Not the stage itself: what holds it would keep its pictures in memory while the next one loads.
            var last = StageManager.Validation() ? StageManager.Instance.InstanceId : 0;
            Run(control, RaidRehearsal.Enter(stage, weapon, level));
            control.Until("the battle", () => RaidRehearsal.IsFighting && StageManager.Instance.InstanceId != last);
        });
        // Lends the same deck in a waiting room, for a fight with the strengths that the stage has there.
        control.Add("lend " + Fighter, words =>
        {
            var (stage, weapon, level) = ReadFighter(words);
            Run(control, RaidRehearsal.Prepare(stage, weapon, level));
        });
        // As "raid", without waiting, for a look at the intro.
        control.Add("intro STAGE", stage =>
        {
            Run(control, RaidRehearsal.Download());
            Run(control, RaidRehearsal.Enter(Number(stage)));
        });
        // Starts the change to a field of the running stage, by its index, as if the party had reached the exit.
        AddForStage("field INDEX", index =>
        {
            var (stage, field) = (StageManager.Instance, Number(index));
            if (!stage.stageInformation.battleFieldDictionary.ContainsKey(field))
                throw new ArgumentException($"This stage has no field {field}.");
            stage.StartRoutine(stage.BattleManager!.ChangeBattleField(stage.stageInformation.GetPlayerSetPositionGroupIndex(field)));
        });
        control.Add(ScriptedFight.Help, how => ScriptedFight.Do(control, how));
        control.Add(StoryReading.Help, how => StoryReading.Do(control, how));
        AddForStage("hud MOMENT", HudRehearsal.Show);
        control.Add("menu MOMENT", RaidMenuRehearsal.Show);
        AddForStage(EnemyRehearsal.Help, what => EnemyRehearsal.Do(control, what));
        control.Add(StageRehearsal.Help, what => StageRehearsal.Do(control, what));
        // From the home: makes a room for the stage, or looks for one.
        control.Add("room STAGE", stage => EnterRoom(control, RoomEntryStatus.CREATE, stage));
        control.Add("match STAGE", stage => EnterRoom(control, RoomEntryStatus.AUTO_MATCHING, stage));
        control.Add("disk MEGABYTES", megabytes => Machine.Current.PretendedSpace = long.Parse(megabytes) << 20);
        control.Add("no-browser", _ => Machine.Current.PretendsNoBrowser = true);
        control.Add("damage PACKAGE", package =>
        {
            var packages = Path.Combine(Folders.Current.Data, AssetBundleConst.ASSET_BUNDLE_DIRECTORY_NAME);
            if (Directory.GetFiles(packages, package + "_*", SearchOption.AllDirectories) is not [_, ..] files)
                throw new ArgumentException($"No package \"{package}\" has been downloaded.");
            foreach (var file in files) Damage(file);
        });

        void AddForStage(string form, Action<string> command) => control.Add(form, what =>
        {
            control.Until("a stage", StageManager.Validation);
            command(what);
        });
    }

    /// <summary>Waits until it has ended. What has made it fail is the answer.</summary>
    private static void Run(RemoteControl control, IEnumerator steps)
    {
        // Before it there is neither a server nor a player.
        control.Until("the title", () => UserData.Player.Status is not null || RemoteControl.CanTouch("object TapArea"));
        var routine = CommonUI.Instance.StartRoutine(steps);
        control.Until("its end", () => !routine.IsRunning);
        if (routine.Error is { } error) throw error;
    }

    /// <summary>From the title, a raid's result or another menu to the home, past the notices that stand in the way.</summary>
    private static void ComeHome(RemoteControl control)
    {
        string[] onTheWay =
        [
            "object TapArea", "object Balloon/Next", "object Balloon/Ok", "text わかった", "text 次へ", "text 閉じる", "text ホームへ", "text ホーム",
            "text クリックでつぎへ", "object UserRankUpConfirmWindow/Ok", "object Ok", "object Centre", "text 受け取る", "text 退出する",
            "text もう一度", "object Bar/Back",
        ];
        static bool IsHome() => NavigationHelper.CompareScene(SceneType.MYROOM_SCENE) && RemoteControl.CanTouch("object Menu");
        // At the home itself the button would only open it anew.
        static bool LeadsOn(string target) => RemoteControl.CanTouch(target)
            && !(target == "text ホーム" && NavigationHelper.CompareScreen<UI.Scenes.Myroom.Home.HomeTopScreen>());
        while (!IsHome())
        {
            string? next = null;
            control.Until("the home", () => IsHome() || (next = onTheWay.FirstOrDefault(LeadsOn)) is not null);
            if (next is not null) control.TapNow(next);
            control.Do("wait 0.5");
        }
    }

    private static (int Stage, WeaponType Weapon, int Level) ReadFighter(string words)
    {
        var given = words.Split(' ');
        return Enum.TryParse<WeaponType>(given.ElementAtOrDefault(1) ?? "sword", ignoreCase: true, out var weapon)
            ? (Number(given[0]), weapon, Number(given.ElementAtOrDefault(2) ?? "0"))
            : throw new FormatException();
    }

    private static int Number(string text) => int.Parse(text);

    private static void EnterRoom(RemoteControl control, RoomEntryStatus way, string stage)
    {
        control.Until("the home", () => NavigationHelper.CompareScene(SceneType.MYROOM_SCENE));
        var wanted = new RoomEntryParameter { EntryStatus = way, StageId = RaidRehearsal.Find(Number(stage)).big_battle_stage_id };
        CommonUI.Instance.StartRoutine(RoomEntryTask.Create(wanted, CommonUI.Instance.SceneObject));
    }

    /// <summary>Wipes the middle of a file, as a failing disk does, also while the game reads it.</summary>
    private static void Damage(string file)
    {
        var bytes = File.ReadAllBytes(file);
        bytes.AsSpan(bytes.Length / 4, bytes.Length / 2).Clear();
        // Windows lets nobody write over a file that is open, but it may go out of the way.
        var gone = file + ".gone";
        File.Move(file, gone);
        File.WriteAllBytes(file, bytes);
        File.Delete(gone);
    }
}
