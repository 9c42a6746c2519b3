/*
 * Sets up the small world in which the sound tests run. The constructor writes archives of tones
 * into a temporary set of files, collects a list row for each, packs the rows as the system's
 * property list and lets the sound system read it. Tests then drive time through Game, make
 * requests through Sound, and use Source, Playing and Said to look at the outcome. The sound
 * system is reached through static members, so only one such world should be in use at a time.
 */
using System;
using System.IO;
using System.Linq;
using System.Text;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.Testing;

namespace ONYR.Tests;

/// <summary>A world whose program came with a few archives of short tones, their lists read.</summary>
internal sealed class SoundWorld : IDisposable
{
    /// <summary>
    /// The fields below are initialised before this body runs, so the folder, the game and the list
    /// are there. The list is packed last, since rows added after that would not be read.
    /// </summary>
    public SoundWorld()
    {
        Folders.Current.Shipped = Files.Folder;
        AddArchive("bgm_a", ("drn_a", 5));
        AddArchive("bgm_b", ("drn_b", 5));
        AddArchive("se", [.. Enumerable.Range(1, 7).Select(i => ("se_" + i, 2f)), ("se_button", 0.2f), ("se_button_3", 0.2f),
            ("se_warning", 1)]);
        AddArchive("jingle", ("jingle_win", 1), ("jingle_lose", 1));
        AddArchive("voice_1", ("101", 0.5f), ("102", 0.5f), ("103", 9));
        AddArchive("voice_2", ("201", 0.5f), ("202", 0.5f));
        // One archive that isn't there, and one effect that its sheet lacks.
        list.AppendLine("gone,gone.cpk,gone,gone,true,drn_gone,se_gone");
        // A second row under the data name se still makes its cue known. The cue is then found in
        // the tables but not in the sheet.
        list.AppendLine("se,se.cpk,se,se,true,se_unwritten");
        Files.Archive("Cpk/cpklist_system.cpk", ("CPKPropertyListSytem.txt", Encoding.UTF8.GetBytes(list.ToString())));
        Game.Run(OnyrSound.SoundArchive.BindSystemCPK());
    }

    private readonly StringBuilder list = new("# name,archive,sheet,file,system,cues\n");

    public SoundFiles Files { get; } = new();
    public HeadlessWorld Game { get; } = new();
    public OnyrSound Sound => OnyrSound.Instance;
    public OnyrSoundArchive Archive => OnyrSound.SoundArchive;

    /// <summary>
    /// Throws if no source has this name.
    /// </summary>
    public OnyrCueSource Source(string name) =>
        Sound.SceneObject.Children.First(child => child.Name == name).GetComponent<OnyrCueSource>()!;

    /// <summary>What plays on the sources whose names begin so, in their order.</summary>
    public string[] Playing(string sources) =>
    [
        .. from child in Sound.SceneObject.Children
           where child.Name.StartsWith(sources)
           let source = child.GetComponent<OnyrCueSource>()!
           where OnyrSound.IsPlayingByCueSource(source)
           select source.CueName,
    ];

    /// <summary>The game's messages without level and stamps.</summary>
    public string[] Said =>
        [.. Game.Messages.Select(m => m.Text.Split('】')).Where(parts => parts.Length > 1).Select(parts => parts[1].Split('【')[0])];

    /// <summary>
    /// One name serves as data name, archive, sheet and file. For bgm_a the row is
    /// "bgm_a,bgm_a.cpk,bgm_a,bgm_a,true,drn_a".
    /// </summary>
    private void AddArchive(string name, params (string Cue, float Seconds)[] cues)
    {
        Files.Archive($"Cpk/{name}.cpk", SoundFiles.Sheet(name, cues));
        list.AppendLine($"{name},{name}.cpk,{name},{name},true,{string.Join(',', cues.Select(cue => cue.Cue))}");
    }

    public void Dispose()
    {
        // The game ends before the files it was given, the reverse of the order in which they were
        // made.
        Game.Dispose();
        Files.Dispose();
    }
}
