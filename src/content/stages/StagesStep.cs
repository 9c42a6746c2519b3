/*
 * Builds the stages' packages and checks what their sheets name. AddTo first holds the master
 * table against the folder, so that each listed stage has a sheet, and then takes the sheets one
 * by one: it packs the sheet, joins it with the base that BaseOf finds, and checks its ids, its
 * contents and the packages it needs. Faults gather in the plan's problems, and a sheet whose
 * reading adds one is neither packed nor checked further.
 */
using System.IO;
using ONYR.Battle.Stage;
using ONYR.Config;
using ONYR.Content.Build;
using ONYR.Content.Master;
using ONYR.Engine;

namespace ONYR.Content.Stages;

/// <summary>Makes a package of each sheet in <c>stages/</c>, once it is sure that all that the sheet names exists.</summary>
public sealed class StagesStep : IBuildStep
{
    /// <summary>The stage that a new player fights before the last download.</summary>
    private const string Tutorial = "st_010030110";

    /// <summary>
    /// The lookup below searches the packages that are in the plan by then, so one that is added
    /// after this step would be told as missing.
    /// </summary>
    public bool ComesLast => true;

    public void AddTo(ContentPlan plan)
    {
        if (!Directory.Exists(plan.Folder("stages"))) return;
        var table = plan.Folder("master", "big_battle_stage.csv");
        // The first row is skipped as the heading. "is var name" matches whatever comes, and only
        // keeps the name for the test and the message.
        foreach (var (line, cells) in CsvFile.Read(table).Skip(1))
            if (ResourceSetting.Text.GetStageName(int.Parse(cells[0])) is var name && !File.Exists(plan.Folder("stages", name + ".yaml")))
                plan.Problems.Add(new(table, line, "", $"There is no sheet \"{name}\" for this stage."));
        foreach (var file in SourceText.Files(plan.Folder("stages"), "*.yaml"))
        {
            // The list also holds the faults of earlier sheets, so only its growth speaks of this
            // one: with 3 before and 4 after the reading, the sheet is skipped.
            var known = plan.Problems.Count;
            if (YamlFile.Read(SourceText.Read(file), file, plan.Problems) is not { } tree) continue;
            var sheet = StageSheetReader.Read(tree, plan.Problems);
            if (plan.Problems.Count > known) continue;
            // Packed before the base is joined, so the package holds the sheet's own tree. The
            // joined sheet serves the checks below.
            plan.Package(sheet.Name).Add("stage", sheet.Name, NodeBinary.Write(tree));
            sheet = sheet.With(BaseOf(sheet, plan));
            CheckIds(sheet.Stage, text => plan.Problems.Add(tree, "", text));
            StageCheck.Run(tree, sheet, plan);
            foreach (var name in PackagesOf(sheet.Stage).Append(sheet.Name).Distinct())
            {
                // The minimum leaves a package alone that already has an earlier download point.
                if (plan.Packages.FirstOrDefault(package => package.Name == name) is not { } used)
                    plan.Problems.Add(tree, "", $"There is no package \"{name}\".");
                else if (sheet.Name == Tutorial) used.DownloadPoint = Math.Min(used.DownloadPoint, PackagePlan.BeforeTutorial);
            }
        }
    }

    /// <summary>The base's own faults are told where it is built.</summary>
    private static StageSheet? BaseOf(StageSheet sheet, ContentPlan plan)
    {
        if (sheet.Stage.baseDataName.Length == 0) return null;
        // Only the last part of the name counts: "a/b" leads to b.yaml in this folder.
        var file = plan.Folder("stages", Path.GetFileName(sheet.Stage.baseDataName) + ".yaml");
        // A missing base gives null without a word here. Its name is also among PackagesOf, where
        // the lookup tells of it if no such package exists.
        if (!File.Exists(file) || YamlFile.Read(SourceText.Read(file), file, []) is not { } tree) return null;
        // The base may come later in the folder.
        plan.Package(Path.GetFileName(sheet.Stage.baseDataName));
        // This goes one level deep: a base that the base names is not read.
        return StageSheetReader.Read(tree, []);
    }

    private static void CheckIds(ScriptableStageData stage, Action<string> tell)
    {
        // Elements, fields, events and the stage itself share one range of ids, so a field can't
        // have the id of an enemy.
        var ids = stage.battleFieldDataList.SelectMany(field => StageCheck.ElementsOf(field).Append<ObjectDataBase>(field))
            .Concat(StageDataUtility.GetAllEventData(stage.eventDataGroup)).Select(record => record.uniqueId).Append(stage.uniqueId);
        foreach (var (id, _) in ids.CountBy(id => id).Where(uses => uses.Value > 1)) tell($"The unique id {id} is given twice.");
    }

    /// <summary>What the stage loads by name, apart from its enemies.</summary>
    public static IEnumerable<string> PackagesOf(ScriptableStageData stage) =>
    [
        .. new[] { stage.introDataName, stage.baseDataName }.Where(name => name.Length > 0),
        ResourceSetting.Battle.CommonEnvironmentalEffectName(),
        .. stage.battleFieldDataList.SelectMany(field => field.eventDataGroup.bossAppearEventDataList).SelectMany(boss => (string[])
        [
            ResourceSetting.Template.Ingame.GetBossAppearDirectorName(),
            ResourceSetting.Template.Ingame.GetBossAppearUIAnimationName(boss.attributeName),
            ImageResourceSetting.Unit.GetEnemyCutinImgTextureName(boss.enemyId),
        ]),
        .. stage.battleFieldDataList.SelectMany(field => field.environmentTypeArray).Select(ResourceSetting.Battle.EnvironmentalEffectName),
        .. stage.battleFieldDataList.SelectMany(StageCheck.ElementsOf).Where(element => element is not EnemyData)
            .Select(ResourceLoadInformation.ResourceNameOf).Where(name => name.Length > 0),
    ];
}
