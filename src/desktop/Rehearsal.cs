using System;
using System.IO;
using System.Linq;
using Engine.Extensions;
using ONYR.Battle.Stage;
using ONYR.Data.Code;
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
    public static void Prepare(RemoteControl control, ServerBesideGame? server)
    {
        control.Add("service", state =>
        {
            if (server?.Server.To(state) != true)
                throw new ArgumentException($"The local server knows: {string.Join(", ", ServiceSwitch.States)}");
        });
        control.Add("home", _ => ComeHome(control));
        // raid STAGE [sword|lance|bow] [LEVEL], from the title or any menu. It ends when the player is in control.
        control.Add("raid", words =>
        {
            var (stage, weapon, level) = ReadFighter(words);
            Download(control);
            // Not the stage itself: what holds it would keep its pictures in memory while the next one loads.
            var last = StageManager.Validation() ? StageManager.Instance.InstanceId : 0;
            CommonUI.Instance.StartRoutine(RaidRehearsal.Enter(stage, weapon, level));
            control.Until("the battle", () => RaidRehearsal.IsFighting && StageManager.Instance.InstanceId != last);
        });
        // Lends the same deck in a waiting room, for a fight with the strengths that the stage has there.
        control.Add("lend", words =>
        {
            var (stage, weapon, level) = ReadFighter(words);
            CommonUI.Instance.StartRoutine(RaidRehearsal.Prepare(stage, weapon, level));
        });
        // As "raid", without waiting, for a look at the intro.
        control.Add("intro", stage =>
        {
            Download(control);
            CommonUI.Instance.StartRoutine(RaidRehearsal.Enter(Number(stage)));
        });
        // Starts the change to a field of the running stage, by its index, as if the party had reached the exit.
        control.Add("field", index => StageManager.Instance.StartRoutine(StageManager.Instance.BattleManager!.ChangeBattleField(
            StageManager.Instance.stageInformation.GetPlayerSetPositionGroupIndex(Number(index)))));
        control.Add("fight", how => ScriptedFight.Do(control, how));
        control.Add("read", how => StoryReading.Do(control, how));
        control.Add("hud", HudRehearsal.Show);
        control.Add("menu", RaidMenuRehearsal.Show);
        control.Add("enemy", what => EnemyRehearsal.Do(control, what));
        control.Add("stage", what => StageRehearsal.Do(control, what));
        // From the home: makes a room for the stage, or looks for one.
        control.Add("room", stage => EnterRoom(RoomEntryStatus.CREATE, stage));
        control.Add("match", stage => EnterRoom(RoomEntryStatus.AUTO_MATCHING, stage));
        control.Add("disk", megabytes => Machine.Current.PretendedSpace = long.Parse(megabytes) << 20);
        control.Add("no-browser", _ => Machine.Current.PretendsNoBrowser = true);
        control.Add("damage", package =>
        {
            var packages = Path.Combine(Folders.Current.Data, AssetBundleConst.ASSET_BUNDLE_DIRECTORY_NAME);
            foreach (var file in Directory.GetFiles(packages, package + "_*", SearchOption.AllDirectories)) Damage(file);
        });
    }

    private static void Download(RemoteControl control)
    {
        var download = CommonUI.Instance.StartRoutine(RaidRehearsal.Download());
        control.Until("the content", () => !download.IsRunning);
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
        return (Number(given[0]), Enum.Parse<WeaponType>(given.ElementAtOrDefault(1) ?? "sword", ignoreCase: true),
            Number(given.ElementAtOrDefault(2) ?? "0"));
    }

    private static int Number(string text) => int.Parse(text);

    private static void EnterRoom(RoomEntryStatus way, string stage) => CommonUI.Instance.StartRoutine(
        RoomEntryTask.Create(new() { EntryStatus = way, StageId = Number(stage) }, CommonUI.Instance.SceneObject));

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
