/*
 * Compares the cue names that the game can form with the sound archives of the content build.
 * AllNames gathers the names from the game's own naming methods, from enum values and from rows of
 * the master tables, and the first test looks them up in the archive's dictionary. The second test
 * opens the archive files themselves and checks that their cues agree with that dictionary and
 * pass the sound check. The archives must have been built before the tests run.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using ONYR.Config;
using ONYR.Config.Const;
using ONYR.Content.Master;
using ONYR.Content.Sound;
using ONYR.Data.Code;
using ONYR.Engine;
using ONYR.Libraries.CustomSound;
using ONYR.Testing;
using Xunit;

namespace ONYR.Tests;

/// <summary>The archives of the last content build hold every sound that the game can ask for.</summary>
public sealed class CueTests : IDisposable
{
    private static readonly string served = Repository.Path("artifacts/content/served/Cpk");

    private readonly HeadlessWorld world = new HeadlessWorld().WithSounds();
    /// <summary>
    /// Field initializers run in the order of the text, so the world with its sounds exists before
    /// the archive is fetched. Keep the two in this order.
    /// </summary>
    private readonly OnyrSoundArchive archive = OnyrSound.SoundArchive;

    public void Dispose() => world.Dispose();

    /// <summary>
    /// The first row gives the column names, and each later row becomes a dictionary from name to
    /// cell. Zip stops at the shorter side, so a row that is too short lacks its last columns and
    /// looking one up throws.
    /// </summary>
    private static IEnumerable<Dictionary<string, string>> Rows(string table)
    {
        var rows = CsvFile.Read(Repository.Path($"content/master/{table}.csv")).Select(row => row.Cells).ToList();
        return rows.Skip(1).Select(cells => rows[0].Zip(cells).ToDictionary(pair => pair.First, pair => pair.Second));
    }

    /// <summary>
    /// Calls the public static methods that take nothing and return a string. Getters of static
    /// string properties are among them, so a name added in either form is covered without a change
    /// here.
    /// </summary>
    private static IEnumerable<string> NamesOf(Type type) =>
        from method in type.GetMethods()
        where method.IsStatic && method.ReturnType == typeof(string) && method.GetParameters().Length == 0
        select (string)method.Invoke(null, null)!;

    /// <summary>The first recording is asked for even where general characters have none.</summary>
    private static IEnumerable<string> Voices(int character, params string[] firstCategories) =>
        from first in firstCategories
        from second in Enumerable.Range(1, 99).Select(code => code.ToString("D2"))
        let count = VoiceCategory.Count(first, second, VoiceCategory.IsGeneralCharacter(character))
        from variant in Enumerable.Range(1, Math.Max(count, VoiceCategory.Count(first, second, isGeneral: false) > 0 ? 1 : 0))
        select SoundResourceSetting.VOICE.CreateVoiceDataName(character, first, second, variant);

    /// <summary>
    /// Voice names are built from parts of fixed width: in "19998050501" the character is 19998,
    /// the first category 05, the second 05 and the variant 01. The slice 5..9 of the enemy voices
    /// therefore holds both categories, and just the introduction with tips is kept. Rows without a
    /// voice are dropped for app_version_up_load but not for battle_insert, where an empty name
    /// would count as missing.
    /// </summary>
    private static IEnumerable<string> AllNames() =>
    [
        .. NamesOf(typeof(SoundResourceSetting.BGM.InGame)), .. NamesOf(typeof(SoundResourceSetting.BGM.OutGame)),
        .. Enum.GetValues<UnitAttributeKind>().Select(SoundResourceSetting.BGM.InGame.DrennClimax),
        .. NamesOf(typeof(SoundResourceSetting.JINGLE.InGame)), .. NamesOf(typeof(SoundResourceSetting.JINGLE.OutGame)),
        .. Rows("rarity").Select(row => SoundResourceSetting.JINGLE.OutGame.JingleGachaProductionGetItemName(Number(row["rarity_id"]))),
        .. NamesOf(typeof(SoundResourceSetting.SE.InGame)), .. NamesOf(typeof(SoundResourceSetting.SE.OutGame)),
        .. Enum.GetValues<OutGameSEKind>().Where(kind => kind != OutGameSEKind.INVALID)
            .Select(SoundResourceSetting.SE.OutGame.GetResourceName),
        .. Enum.GetValues<SystemSEKind>().Select(OnyrSystemSEPlayer.GetResourceName),
        .. Rows("unit").Select(row => Number(row["voice_character_id"])).Distinct().SelectMany(id => Voices(id, "01", "02", "03", "04")),
        .. Rows("enemy").SelectMany(row =>
            Voices(SoundResourceSetting.VOICE.CreateEnemyVoiceBaseId(Number(row["enemy_id"])), "03")
                .Where(name => name[5..9] == VoiceCategory.FirstCategory.INTRODUCTION + VoiceCategory.SecondCategory.TIPS)),
        .. Voices(VoiceCategory.NAVI_VOICE_CHARACTER_ID, "01"),
        .. Voices(VoiceCategory.UNIT_BUILDUP_TOP_VOICE_CHARACTER_ID, "05"),
        .. Voices(VoiceCategory.WEAPON_BUILDUP_TOP_VOICE_CHARACTER_ID, "05"),
        .. Rows("tutorial_guide").Select(row => SoundResourceSetting.VOICE.OutGame.GetTutorialGuideVoiceName(Number(row["voice_id"]))),
        .. Rows("battle_insert").Select(row => row["voice_id"]),
        .. Rows("app_version_up_load").Select(row => row["voice_id"]).Where(name => name.Length > 0),
        SoundResourceSetting.VOICE.InGame.GetChanceTimeVoiceDataName(),
        // What BattleChanceTimeManager has the navigator say.
        "19998050501", "19998050502", "19998052404",
    ];

    private static int Number(string text) => int.Parse(text);

    [Fact]
    public void EveryNameThatTheGameFormsIsACue()
    {
        var names = AllNames().Distinct().ToList();
        // Guards the check below, which an almost empty list would pass without having tested
        // anything.
        Assert.True(names.Count > 1000);
        var silent = string.Join(" ", names.Except(archive.CpkSoundDataDict.Keys));
        Assert.True(silent.Length == 0, $"The game asks for cues that no file in content/archives makes: {silent}");

        // An enemy status id is looked up together with its stage. ToDictionary throws if a pair
        // occurs twice, so this also checks that the key is unique.
        var speakers = Rows("enemy_status").ToDictionary(row => (row["stage"], row["enemy_status_id"]), row => row["enemy_id"]);
        // Groups the inserted lines by the enemy that speaks them. The first five characters of a
        // voice name are the character, and one enemy must keep to one of them.
        Assert.All(Rows("battle_insert").GroupBy(line => speakers[(line["stage"], line["enemy_status_id"])]),
            lines => Assert.Single(lines.Select(line => line["voice_id"][..5]).Distinct()));
    }

    [Fact]
    public void EveryListedCueIsInItsArchive_AndSoundsRight()
    {
        var sounds = World.State<Sounds>();
        // Collects what the sound check finds across the archives, so one run shows the complaints
        // of them all.
        var complaints = new List<string>();
        foreach (var property in archive.CpkPropertyDict.Values)
        {
            // System archives ship with the game, the others are served and lie somewhere below
            // the served folder. Single throws if such a file is missing or exists twice.
            var path = property.IsSystem
                ? Path.Combine(OnyrSoundArchive.CPKStreamingAssetsPath, property.CpkName)
                : Directory.GetFiles(served, property.CpkName, SearchOption.AllDirectories).Single();
            var binder = new ArchiveBinder();
            binder.Bind(path, out _);
            var sheet = sounds.AddSheet(property.CueSheetName, binder, property.SheetFileName + ".cue", property.SheetFileName + ".wave");
            var listed = archive.CpkSoundDataDict.Where(cue => cue.Value == property).Select(cue => cue.Key);
            // Sorted on both sides, the names must be equal one by one. This finds a listed cue
            // that the archive lacks as well as a cue in the archive that is not listed.
            Assert.Equal(listed.Order(), sheet!.Cues.Select(cue => cue.Name).Order());
            Assert.All(sheet.Cues, cue => Assert.InRange(cue.Seconds, 0.05f, 240));
            var wave = binder.Load(property.SheetFileName + ".wave");
            // The cues of a sheet share one wave file; From and Size cut out the part of each.
            // They are checked in parallel, as each check reads its own slice.
            complaints.AddRange(sheet.Cues.AsParallel().SelectMany(cue => SoundCheck.Check(cue, wave.AsMemory(cue.From, cue.Size))));
        }
        Assert.Empty(complaints);
    }
}
