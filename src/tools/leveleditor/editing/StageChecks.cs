using ONYR.Content.Build;
using ONYR.Content.Stages;
using Plovak.Brova.Client.AssetBundle;

namespace ONYR.Tool.LevelEditor;

/// <summary>Finds all that the content build would refuse in the open stage, each with the object that it is about.</summary>
public static class StageChecks
{
    public static StageMessage Of(ContentProblem problem, SceneObject? about = null) => new(LogLevel.Error,
        problem.Field.Length > 0 ? $"{problem.Field}: {problem.Text}" : problem.Text, about,
        $"{System.IO.Path.GetFileName(problem.File)}({problem.Line})");

    public static List<StageMessage> Run(StageDocument document, StageTree tree, StageTables tables)
    {
        var messages = new List<StageMessage>();
        var problems = new ContentProblems();
        if (YamlFile.Read(document.Text, document.File.Path, problems) is { } text)
        {
            StageSheetReader.Read(text, problems);
            messages.AddRange(problems.Distinct().Select(problem => Of(problem, ObjectAt(problem.Line, text, tree))));
        }
        if (!tables.HasStageRow) Tell(tree.Stage, $"big_battle_stage has no row {document.Sheet.Stage.id}.");

        var plan = new ContentPlan(LevelEditorDefine.DataFolder, new MadeFiles(MadeFiles.SharedFolder));
        foreach (var name in DirectPackages.Names) plan.Package(name);
        var merged = document.Sheet.With(document.Base);
        StageCheck.Run(merged, plan, (about, fault) => Tell(about is null ? tree.Stage : tree.Find(about.uniqueId), fault));
        var elements = tree.Elements;
        foreach (var name in StagesStep.PackagesOf(merged.Stage).Distinct().Except(StageFile.Names).Except(DirectPackages.Names))
            Tell(elements.Find(model => ResourceLoadInformation.ResourceNameOf(model.ElementData) == name),
                $"There is no package \"{name}\".");

        foreach (var model in tree.Stage.GetComponentsInChildren<ObjectModelBase>())
        {
            if (messages.Exists(message => message.About == model.SceneObject)) continue;
            foreach (var lost in StageReferences.Of(model.ObjectDataBase)
                .Where(one => !elements.Exists(other => one.Names(other.ElementData))))
                Tell(model, $"There is no {lost.Kind.ToString().ToLowerInvariant()} {lost.Number} any more.");
        }
        // Only fields with a fault get this check: it knows only enemies, and would refuse a sound mission that shows a box.
        foreach (var field in tree.Stage.Fields.Where(field => messages.Exists(message => message.About == field.SceneObject)))
            if (LevelEditorUtility.CheckBattleFieldMissionData([field]) is { } report)
                messages.Add(new(LogLevel.Warning, report.Replace("\n\n", " ").Replace('\n', ' '), field.SceneObject));
        // The members of a set have the same faults.
        return [.. messages.DistinctBy(message => (message.Text, SetOrObject(message.About!)))];

        static SceneObject SetOrObject(SceneObject about) =>
            about.GetComponent<BattleFieldElementModelBase>() is BattleFieldElementModelBase member
                ? StageTree.SetOf(member)[0].SceneObject
                : about;

        void Tell(ObjectModelBase? about, string fault) =>
            messages.Add(new(LogLevel.Error, fault, (about.Exists() ? about : tree.Stage).SceneObject));
    }

    /// <summary>
    /// The passes miss two references that the game can do without: a last field's event, and the enemy of a mission's gate.
    /// </summary>
    public static bool IsHarmless(StageMessage message) => message.About.Exists() && message.About.GetComponent<ObjectModelBase>() switch
    {
        BattleFieldModel field => !field.GetComponentInChildren<MoveBattleFieldEventModel>().Exists(),
        OpenGateEventModel open => open.receiver.Exists() && open.moveBattleFieldEventModel.Exists()
            && open.GetComponentInParent<StageModel>()!.Fields.Exists(field => field.completeEvent == open),
        _ => false,
    };

    /// <summary>The first member of the set that a line belongs to, else its field, else the stage.</summary>
    private static SceneObject ObjectAt(int line, Node text, StageTree tree)
    {
        var entries = text["fields"]?.Items ?? [];
        var place = entries.FindLastIndex(entry => entry.Line <= line);
        var field = tree.Stage.Fields.ElementAtOrDefault(place);
        var owner = field.Exists() ? field.SceneObject : tree.Stage.SceneObject;
        var section = (place < 0 ? text : entries[place]).Entries?.FindLast(entry => entry.Value.Line <= line).Value;
        var name = section?.Entries?.FindLast(set => set.Value.Line <= line).Key;
        var member = owner.GetComponentsInChildren<BattleFieldElementModelBase>().Find(model => model.SetName == name);
        return member.Exists() ? member.SceneObject : owner;
    }
}
