using System;
using System.Globalization;
using System.IO;
using System.Linq;
using ONYR.Engine;
using ONYR.Network.Realtime;
using ONYR.Server;
using ONYR.UI.Common.Base;
using ONYR.UI.Scenes.BigBattleRoom;

namespace ONYR.Desktop;

/// <summary>Brings on, at a command, what players rarely meet: a closed or broken service, a full disk, damaged files.</summary>
internal static class Rehearsal
{
    public static void Prepare(RemoteControl control, ServerBesideGame? server)
    {
        control.Add("service", state =>
        {
            if (server?.Server.To(state) != true) throw new ArgumentException($"The local server knows: {string.Join(", ", ServiceSwitch.States)}");
        });
        // From the home: makes a room for the stage, or looks for one.
        control.Add("room", stage => EnterRoom(RoomEntryStatus.CREATE, stage));
        control.Add("match", stage => EnterRoom(RoomEntryStatus.AUTO_MATCHING, stage));
        control.Add("disk", megabytes => Machine.Current.PretendedSpace = long.Parse(megabytes, CultureInfo.InvariantCulture) << 20);
        control.Add("damage", package =>
        {
            foreach (var file in Directory.GetFiles(Folders.Current.Data, package + "_*", SearchOption.AllDirectories)) Damage(file);
        });
    }

    private static void EnterRoom(RoomEntryStatus way, string stage) => CommonUI.Instance.StartRoutine(
        RoomEntryTask.Create(new() { EntryStatus = way, StageId = int.Parse(stage, CultureInfo.InvariantCulture) }, CommonUI.Instance.SceneObject));

    /// <summary>Wipes the middle of a file, as a failing disk does.</summary>
    private static void Damage(string file)
    {
        using var stream = File.OpenWrite(file);
        stream.Position = stream.Length / 4;
        stream.Write(new byte[stream.Length / 2]);
    }
}
